namespace Keltro.UI;

using System.Numerics;

/// <summary>What flying rewards need to know of the display that they fly to.</summary>
public interface ITopUiSubstitute
{
    /// <summary>Items that aren't used keep their place.</summary>
    bool IsKeepLayout { set; }

    void Reset();

    void Show(bool animation);

    void Hide(bool animation);

    /// <summary>In the world; zero for an item that nothing flies to.</summary>
    Vector2 GetIconPosition(TopUiItem item);

    void IconAnimation(TopUiItem item);

    void Use(IReadOnlyList<TopUiItem> items);

    void OrderAsDefault();
}
