namespace SlotGame.Machine.S1049;

using Pelmora.Engine;

/// <summary>Artwork that goes with the paylines. All of it changes its view at once.</summary>
public sealed class PaylineObject1049 : Component
{
    public SceneObject[] viewList = [];

    public static event Action? onIndexChange;

    public static int Index
    {
        get;
        set
        {
            field = value;
            onIndexChange?.Invoke();
        }
    }

    public void UpdateView() => viewList.ShowOnlyAt(Index);

    protected override void Awake()
    {
        UpdateView();
        onIndexChange += UpdateView;
    }

    protected override void OnDestroy() => onIndexChange -= UpdateView;
}
