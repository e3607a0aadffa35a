/*
 * Carries one tile's button, animator and value for a board. Init hooks the button to the board's
 * callback, and a click only reports the tile; the board then sets the value and calls Pick.
 * Subclasses show the value in Pick and Dim, ahead of the shared animation.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A tile of a board. What it shows is settled only when it is opened.</summary>
public abstract class PickSymbol1065 : Component
{
    protected const string SET_TRIGGER_NAME = "Set";
    const string OPEN_TRIGGER_NAME = "Open", ALMOST_TRIGGER_NAME = "Almost", DIM_TRIGGER_NAME = "Dim", HIT_TRIGGER_NAME = "Hit", PICKME_TRIGGER_NAME = "PickMe";

    [Plays(SET_TRIGGER_NAME, OPEN_TRIGGER_NAME, ALMOST_TRIGGER_NAME, DIM_TRIGGER_NAME, HIT_TRIGGER_NAME, PICKME_TRIGGER_NAME)] public Animator ani;
    public Button button;
    public SceneObject root;

    Action<PickSymbol1065>? pickCallback;
    /// <summary>
    /// Keeps the value of the last round until SetPickIndex is called, as Init doesn't clear it.
    /// </summary>
    int pickIndex;

    public virtual void Init(Action<PickSymbol1065> callback)
    {
        pickCallback = callback;
        button.clicked.Add(OnClickButton);
    }

    public virtual void Release() => button.clicked.Remove(OnClickButton);

    public virtual void Pick()
    {
        // A tile opens once, because later clicks find the button disabled.
        SetButton(false);
        SetTrigger(OPEN_TRIGGER_NAME);
    }

    public virtual IEnumerator AlmostPick(float delay)
    {
        yield return Wait.Seconds(delay);
        SetTrigger(ALMOST_TRIGGER_NAME);
    }

    public virtual void Pickme() => SetTrigger(PICKME_TRIGGER_NAME);

    /// <param name="set">The tile is still closed, and shows its value with this.</param>
    public virtual void Dim(bool set)
    {
        SetButton(false);
        SetTrigger(DIM_TRIGGER_NAME);
    }

    public virtual IEnumerator Hit(float delay, Action? callback)
    {
        yield return Wait.Seconds(delay);
        // Runs after the delay, just ahead of the tile's own animation; a null callback leaves
        // only the animation.
        callback?.Invoke();
        SetTrigger(HIT_TRIGGER_NAME);
    }

    public virtual void OnClickButton() => pickCallback?.Invoke(this);

    public void SetButton(bool enable) => button.Interactable = enable;

    public void SetPickIndex(int index) => pickIndex = index;

    public int GetPickIndex() => pickIndex;

    public void SetPosition(Vector2 position) => root.Transform.Position = new Vector3(position, 0);

    public void SetTrigger(string name) => ani.SetTrigger(name);

    public void SetInteger(string name, int value) => ani.SetInt(name, value);
}
