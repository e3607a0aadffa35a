/*
 * Defines a jackpot's entry in the HUD and the authored settings for its two looks. The HUD calls
 * Set on each item whenever it looks at the bet; Set renews the click handler, and only on a
 * change or when forced reports the state and applies colours, alphas, animators, objects, sounds
 * and effects. Each kind of change has its own switch, and its list is ignored while that is off.
 * The stored state is what later calls compare with.
 */
namespace SlotGame.UI;

using Pelmora.Engine;
using SlotGame.Sound;

partial class BenefitJackpotHUD
{
    public enum AnimationParameterType
    {
        None = 0,
        Trigger = 1,
        Int = 2,
        Float = 3,
        Bool = 4,
    }

    /// <summary>One jackpot, which looks different when it can be won.</summary>
    [AuthoredRecord]
    public class Item
    {
        /// <summary>
        /// The state last set, which the HUD's IsOn reads. It starts as false, so the HUD forces
        /// its first update to give locked items their look too.
        /// </summary>
        [NotAuthored] public bool isOn;
        public SceneObject? effectOn;
        public SceneObject? effectOff;
        public Button button;
        public bool useColor;
        public List<ColorInfo> colorInfoList = [];
        public bool useAlpah;
        public List<AlphaInfo> alphaInfoList = [];
        public bool useSceneObject;
        public SceneObjectInfo sceneObjectInfo = new();
        public bool useAnimator;
        public List<AnimatorInfo> animatorInfoList = [];
        public bool useSound;
        public List<SoundInfo> soundInfoList = [];

        /// <param name="onChange">Called with the state when it is set anew.</param>
        public void Set(bool isFirstUpdate, bool isOn, bool force, bool isEffectOn, Action<bool> onChange, Action onClick)
        {
            // Done before the early return, so the newest handler is in place even when the state
            // stays. Without the removal each update would add another, and one touch would ask
            // several times. Handlers added elsewhere are removed too.
            button.clicked.RemoveAll();
            button.clicked.Add(onClick);
            if (this.isOn == isOn && !force)
                return;
            // Stored before the callback and ShowLook, since ShowLook reads the field and the
            // callback may ask the HUD for the state.
            this.isOn = isOn;
            onChange(isOn);
            ShowLook(isFirstUpdate);
            if (useSound && isEffectOn)
                foreach (SoundInfo info in soundInfoList)
                    (isOn ? info.on : info.off).OrNull()?.Play();
            // Both are called whatever the state, so that the effect of the other state is
            // switched off. Without effects, both end up hidden.
            Play(effectOn, isEffectOn && isOn);
            Play(effectOff, isEffectOn && !isOn);
        }

        void ShowLook(bool isFirstUpdate)
        {
            if (useColor)
                foreach (ColorInfo info in colorInfoList)
                    info.target.Color = isOn ? info.on : info.off;
            // Comes after the colours, so where both name the same graphic this alpha wins over
            // the one in the colour.
            if (useAlpah)
                foreach (AlphaInfo info in alphaInfoList)
                    info.target.Color = info.target.Color.WithAlpha(isOn ? info.on : info.off);
            if (useAnimator)
                foreach (AnimatorInfo info in animatorInfoList)
                    (isOn ? info.on : info.off).Apply(info.target, isFirstUpdate);
            if (!useSceneObject)
                return;
            // These go through Play and so start afresh even if they were already showing, as in a
            // forced update. Those of the off list are only switched, and keep running if they
            // were active.
            foreach (SceneObject target in sceneObjectInfo.onList)
                Play(target, isOn);
            foreach (SceneObject target in sceneObjectInfo.offList)
                target.SetActive(!isOn);
        }

        static void Play(SceneObject? target, bool isOn)
        {
            // Switching off first makes an active object go through being enabled again, which
            // restarts what begins there. A missing object is passed over.
            target.OrNull()?.SetActive(false);
            if (isOn)
                target.OrNull()?.SetActive(true);
        }
    }

    [AuthoredRecord]
    public class ColorInfo
    {
        public Graphic target;
        public Color on = Color.White;
        public Color off = Color.White;
    }

    /// <summary>
    /// Changes only the alpha and keeps the graphic's colour. By default the graphic is opaque when
    /// on and invisible when off.
    /// </summary>
    [AuthoredRecord]
    public class AlphaInfo
    {
        public Graphic target;
        public float on = 1;
        public float off;
    }

    /// <summary>Objects that are there in one state only.</summary>
    [AuthoredRecord]
    public class SceneObjectInfo
    {
        public List<SceneObject> onList = [];
        public List<SceneObject> offList = [];
    }

    [AuthoredRecord]
    public class SoundInfo
    {
        public SoundPlayer? on;
        public SoundPlayer? off;
    }

    [AuthoredRecord]
    public class AnimatorInfo
    {
        public Animator target;
        public AnimationParameterInfo on = new();
        public AnimationParameterInfo off = new();
    }

    /// <summary>What an animator is told, and what instead when the item only gets its first look.</summary>
    [AuthoredRecord]
    public class AnimationParameterInfo
    {
        public AnimationParameterType parameterType;

        /// <summary>The parameter's name, whatever its type.</summary>
        public string triggerValue = "";
        public float floatValue;
        public bool boolValue;
        public int intValue;
        /// <summary>
        /// When set, the skip values below replace the usual ones on the first update, for instance
        /// to go straight to a resting state without playing the change.
        /// </summary>
        public bool skipAtFirstUpdate;
        public AnimationParameterType skipParameterType;
        public string skipTriggerValue = "";
        public float skipFloatValue;
        public bool skipBoolValue;
        public int skipIntValue;

        public void Apply(Animator target, bool isFirstUpdate)
        {
            if (isFirstUpdate && skipAtFirstUpdate)
                Apply(target, skipParameterType, skipTriggerValue, skipFloatValue, skipBoolValue, skipIntValue);
            else
                Apply(target, parameterType, triggerValue, floatValue, boolValue, intValue);
        }

        /// <summary>
        /// Only the value that belongs to the type is used. None tells the animator nothing, so
        /// skipping with the type None leaves it untouched on the first update.
        /// </summary>
        static void Apply(Animator target, AnimationParameterType type, string name, float number, bool flag, int count)
        {
            switch (type)
            {
                case AnimationParameterType.Trigger:
                    target.SetTrigger(name);
                    break;
                case AnimationParameterType.Int:
                    target.SetInt(name, count);
                    break;
                case AnimationParameterType.Float:
                    target.SetFloat(name, number);
                    break;
                case AnimationParameterType.Bool:
                    target.SetBool(name, flag);
                    break;
            }
        }
    }
}
