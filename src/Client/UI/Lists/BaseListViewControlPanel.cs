namespace SlotGame.UI;

using Pelmora.Engine;

public enum ButtonBehaviour
{
    Prev = 0,
    Next = 1,
    First = 2,
    Last = 3,
}

/// <summary>How a button shows that there is nowhere to go in its direction.</summary>
public enum ButtonDisableType
{
    None = 0,
    Noninteractive = 1,
    InactiveObject = 2,
}

[AuthoredRecord]
public sealed class ButtonInfo
{
    public Button? button;
    public ButtonBehaviour behaviour;
    public ButtonDisableType disableType;

    /// <summary>Moves as long as <see cref="moveDuration"/> says instead of the panel's usual time.</summary>
    public bool overrideMoveDuration;
    public float moveDuration;
}

/// <summary>Buttons beside a list that lead through it.</summary>
public abstract class BaseListViewControlPanel<T> : Component where T : Component
{
    /// <summary>Empty for the nearest one around the panel.</summary>
    public T? target;
    public float defaultMoveDuration = 0.3f;

    /// <summary>Moves by as many items as are in sight instead of <see cref="pageCount"/>.</summary>
    public bool autoPageCount;
    public int autoPageCountOffset;
    public int pageCount = 1;
    public List<ButtonInfo> buttonInfoList = [];

    /// <summary>Where the buttons have led to; -1 when the list has been moved otherwise since.</summary>
    protected int currentItemIndex = -1;

    public void GoToNext() => GoToNext(defaultMoveDuration);

    public void GoToNext(float duration) => Run(ButtonBehaviour.Next, duration);

    public void GoToPrev() => GoToPrev(defaultMoveDuration);

    public void GoToPrev(float duration) => Run(ButtonBehaviour.Prev, duration);

    public void GoToFirst() => GoToFirst(defaultMoveDuration);

    public void GoToFirst(float duration) => Run(ButtonBehaviour.First, duration);

    public void GoToLast() => GoToLast(defaultMoveDuration);

    public void GoToLast(float duration) => Run(ButtonBehaviour.Last, duration);

    public static void SetActiveButton(Button? button, ButtonDisableType type, bool isOn)
    {
        if (!button.Exists() || type == ButtonDisableType.None)
            return;
        button.Interactable = isOn || type == ButtonDisableType.InactiveObject;
        button.SceneObject.SetActive(isOn || type == ButtonDisableType.Noninteractive);
    }

    protected override void Awake()
    {
        target = target.OrNull() ?? GetComponentInParent<T>();
        if (target is null)
            return;
        foreach (ButtonInfo info in buttonInfoList)
            info.button.OrNull()?.clicked.Add(() => Run(info.behaviour, info.overrideMoveDuration ? info.moveDuration : defaultMoveDuration));
        Initialize();
    }

    protected abstract void Initialize();

    protected abstract void Run(ButtonBehaviour behaviour, float duration);

    protected abstract void UpdateButtons();

    /// <summary>The item to go to after a step back or forth, not yet held within the list.</summary>
    protected int Turn(ButtonBehaviour behaviour, int firstVisible, int visibleCount)
    {
        int sign = behaviour == ButtonBehaviour.Next ? 1 : -1;
        int step = Math.Max(0, autoPageCount ? visibleCount + sign * autoPageCountOffset : pageCount);
        if (currentItemIndex == -1)
            currentItemIndex = step == 0 ? 0 : firstVisible / step * step;
        return currentItemIndex + sign * step;
    }

    /// <param name="back">Whether there is something before what is in sight.</param>
    /// <param name="forth">Whether there is something after it.</param>
    protected void SetButtons(bool back, bool forth)
    {
        foreach (ButtonInfo info in buttonInfoList)
            SetActiveButton(info.button, info.disableType, info.behaviour is ButtonBehaviour.Prev or ButtonBehaviour.First ? back : forth);
    }
}
