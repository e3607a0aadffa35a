namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>Turns a list into the pages of a pay table, with a title and a dot for each page.</summary>
public sealed class PaytableList : Component
{
    public ListView listView;
    public Transform pageIndicatorRoot;

    /// <summary>The template of a dot; it has a button.</summary>
    public VisibleToggle pageIndicatorReference;

    /// <summary>How long the list takes to the page of a dot, in seconds.</summary>
    public float pageMoveTime = 0.6f;
    public Text titleText;

    readonly List<PageInfo> infoList = [];

    sealed record PageInfo(string title, VisibleToggle indicator);

    public void Add(string title, RectTransform instance)
    {
        VisibleToggle indicator = pageIndicatorReference.CopyObject(pageIndicatorRoot);
        indicator.SceneObject.SetActive(true);
        int index = listView.GetCount();
        indicator.GetComponentInChildren<Button>(true)?.clicked.Add(() => GoTo(index, true));
        infoList.Add(new PageInfo(title, indicator));
        listView.AddItem(instance);
        OnTargetIndexChanged(listView.TargetIndex);
    }

    public void GoTo(int index, bool animation)
    {
        listView.GoTo(index, animation ? pageMoveTime : 0);
        OnTargetIndexChanged(index);
    }

    public void SetIndicator(int index)
    {
        for (int i = 0; i < infoList.Count; i++)
            infoList[i].indicator.IsOn = i == index;
    }

    public void SetTitle(int index)
    {
        if (index < infoList.Count)
            titleText.Content = infoList[index].title;
    }

    protected override void Awake() => listView.onTargetIndexChanged += OnTargetIndexChanged;

    void OnTargetIndexChanged(int index)
    {
        SetIndicator(index);
        SetTitle(index);
    }
}
