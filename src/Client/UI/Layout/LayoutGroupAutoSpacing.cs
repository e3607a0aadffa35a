namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>Gives a row or column another gap for each number of children that it shows.</summary>
public sealed class LayoutGroupAutoSpacing : Component
{
    /// <summary>For 1, 2, 3 ... children; more than that get the last one.</summary>
    public List<float> spacingList = [];

    LineLayout? layoutGroup;
    (int Children, int Spacings) cached;

    public void UpdateSpace() => UpdateSpace(GetActiveChildCount());

    public void UpdateSpace(int childCount)
    {
        int index = Math.Min(childCount, spacingList.Count) - 1;
        if (index >= 0 && layoutGroup is not null)
            layoutGroup.spacing = spacingList[index];
    }

    public int GetActiveChildCount()
    {
        int count = 0;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i).SceneObject.ActiveInHierarchy)
                count++;
        return count;
    }

    protected override void Awake()
    {
        layoutGroup = GetComponent<LineLayout>();
        UpdateSpace();
    }

    protected override void Update()
    {
        (int Children, int Spacings) now = (GetActiveChildCount(), spacingList.Count);
        if (cached == now)
            return;
        cached = now;
        UpdateSpace(now.Children);
    }
}
