namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>Plays the ending of a sea's story again.</summary>
public class SeaMissionBanner : Component
{
    Action? onClick;

    public void Setup(Action? onClick) => this.onClick = onClick;

    public void OnClick() => onClick?.Invoke();
}
