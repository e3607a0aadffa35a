namespace Keltro.Popup;

using Pelmora.Engine;
using Pelmora.StandIns;

/// <summary>The panel in which web pages are read.</summary>
public sealed class WebPagePopup : StandInPopup
{
    public Text title;
    public ScrollView scroll;
    public Text headingRef;
    public Text paragraphRef;
    public Button linkRef;
    public SceneObject backButton;

    readonly List<SceneObject> shown = [];
    PageVisit? visit;

    public void Open(PageVisit visit)
    {
        this.visit = visit;
        visit.Changed = Show;
        visit.Dismiss = Close;
        Show();
    }

    public override void GoBack()
    {
        if (visit is { CanGoBack: true })
            visit.GoBack();
        else
            Close();
    }

    protected override void OnDestroy() => visit?.End();

    void Show()
    {
        PageText page = visit!.Page;
        foreach (SceneObject part in shown)
        {
            part.SetActive(false);
            part.Destroy();
        }
        shown.Clear();
        title.Content = page.Title.ToUpperInvariant();
        backButton.SetActive(visit.CanGoBack);
        foreach (PageText.Block block in page.Blocks)
            Add(block.IsHeading ? headingRef : paragraphRef).Content = block.Words;
        foreach (PageText.Link link in page.Links)
        {
            Button button = Add(linkRef);
            button.GetComponentInChildren<Text>(true)!.Content = link.Words;
            button.clicked.Add(() => visit.Follow(link));
        }
        scroll.content.AnchoredPosition = scroll.content.AnchoredPosition with { Y = 0 };
    }

    T Add<T>(T template) where T : Component
    {
        T part = template.SceneObject.Copy(template.Transform.Parent).GetComponent<T>()!;
        part.SceneObject.SetActive(true);
        shown.Add(part.SceneObject);
        return part;
    }
}
