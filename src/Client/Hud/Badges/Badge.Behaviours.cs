namespace Keltro.Lobby;

using Pelmora.Engine;
using SlotGame;

partial class Badge
{
    /// <summary>Follows one thing of the player's state and shows the mark while there is something to tell.</summary>
    public abstract class FlagBehaviour
    {
        SceneObject? flagObject;
        Action<FlagType, bool>? onChanged;
        FlagType flagType;
        bool isOn;

        /// <summary>A badge that was asked without ever waking isn't told of its end, so this looks for it.</summary>
        internal Badge? Owner { get; set; }

        public void Initialize(FlagType flagType, SceneObject? flagObject, Action<FlagType, bool>? onChanged)
        {
            (this.flagType, this.flagObject, this.onChanged) = (flagType, flagObject, onChanged);
            OnInitialize();
            Update();
        }

        public virtual void Update()
        {
            if (Owner is not null && !Owner.Exists())
            {
                Clear();
                return;
            }
            bool before = isOn;
            isOn = IsOn();
            if (isOn != before)
                onChanged?.Invoke(flagType, isOn);
            flagObject.OrNull()?.SetActive(isOn);
        }

        public abstract void OnInitialize();

        public abstract void Clear();

        public abstract bool IsOn();
    }

    /// <summary>Tells also how much is waiting.</summary>
    public abstract class CountBehaviour : FlagBehaviour
    {
        Text? countText;
        long count;

        public void Initialize(FlagType flagType, SceneObject? flagObject, Text? countText, Action<FlagType, bool>? onChanged)
        {
            this.countText = countText;
            Initialize(flagType, flagObject, onChanged);
        }

        public override void Update()
        {
            base.Update();
            long before = count;
            count = GetCount();
            if (count != before && countText.Exists())
                countText.Content = count.ToSingleUnit();
        }

        public abstract long GetCount();
    }
}
