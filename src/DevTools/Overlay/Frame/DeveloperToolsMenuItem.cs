/*
 * Shows one line of the menu, with a name, an icon and a mark for an open panel, each of which may
 * be missing. That lets the same class serve as button, label and separator. The viewer copies a
 * line, calls Initialize and then SetSize, and hears of clicks through OnClick, which passes the
 * ID.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using IconType = DeveloperToolsIcon.IconType;

/// <summary>A line of the menu. In the narrow menu one with an icon shows that alone.</summary>
public sealed class DeveloperToolsMenuItem : Component
{
    [Authored(Optional = true)] public SceneObject? textRoot;
    [Authored(Optional = true)] public Text? nameText;
    [Authored(Optional = true)] public Text? nameFullText;
    [Authored(Optional = true)] public SceneObject? onTarget;
    [Authored(Optional = true)] public Image? icon;

    IconType currentIconType;
    string? currentName;

    public event Action<string>? OnClick;

    public string ID { get; private set; } = "";

    bool HasIcon => icon is not null && currentIconType != IconType.None;

    public void Initialize(string id, string itemName, IconType iconType)
    {
        ID = id;
        SetName(itemName);
        SetIcon(iconType);
    }

    public void SetName(string value)
    {
        currentName = value;
        // A line with an icon writes to nameText. One without writes to nameFullText, or to
        // nameText if it has no other, and the text not chosen is hidden.
        Text? shown = HasIcon ? nameText : nameFullText ?? nameText;
        shown?.Content = value;
        nameText?.SceneObject.SetActive(shown == nameText);
        nameFullText?.SceneObject.SetActive(shown == nameFullText);
    }

    public void SetIcon(IconType iconType)
    {
        if (icon is null)
            return;
        currentIconType = iconType;
        icon.Sprite = DeveloperToolsIcon.GetIcon(iconType);
        icon.SceneObject.SetActive(icon.Sprite is not null);
        if (icon.Sprite is not null)
            icon.SetNativeSize();
        // The choice of text depends on the icon, so the name is placed again. Initialize sets the
        // name while there is no icon yet, and this moves it to nameText.
        if (currentName is not null)
            SetName(currentName);
    }

    /// <summary>
    /// Reads HasIcon at the time of the call, so the icon has to be set first.
    /// </summary>
    public void SetSize(DeveloperToolsViewer.SizeType sizeType) => textRoot?.SetActive(sizeType == DeveloperToolsViewer.SizeType.Max || !HasIcon);

    public void SetOn(bool value) => onTarget?.SetActive(value);

    public void OnClickHandler() => OnClick?.Invoke(ID);
}
