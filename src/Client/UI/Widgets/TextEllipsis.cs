namespace Nibo.UI;

using Pelmora.Engine;

/// <summary>Cuts a text that is too long for its rect and ends it in three dots.</summary>
[NeedsRectTransform]
public sealed class TextEllipsis : Component
{
    /// <summary>Room for the dots.</summary>
    const float DotsWidth = 12;

    /// <summary>Empty for the one on the same object.</summary>
    public Text? text;

    readonly List<float> advances = [];
    string latestText = "";

    protected override void Start() => text = text.OrNull() ?? GetComponent<Text>();

    protected override void Update()
    {
        if (!text.Exists() || text.Content == latestText)
            return;
        float room = RectTransform.Size.X;
        if (room < text.PreferredSize.X)
            text.Content = string.Concat(text.Content.AsSpan(0, CountFitting(room)), "...");
        latestText = text.Content;
    }

    int CountFitting(float room)
    {
        text!.GetAdvances(advances);
        float sum = DotsWidth;
        int count = 0;
        while (count < advances.Count && sum + advances[count] <= room)
            sum += advances[count++];
        return count;
    }
}
