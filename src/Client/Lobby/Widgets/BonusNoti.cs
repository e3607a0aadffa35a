/*
 * Switches its content on while MyInfo.OceanBonus exists with Feed or Clean above zero, and off
 * otherwise; it starts hidden and looks again only when one of its methods is called.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;

/// <summary>Marks that coins are waiting in the aquarium.</summary>
public class BonusNoti : Component
{
    public SceneObject content;

    public void Show() => UpdateContent();

    public void Hide() => content.SetActive(false);

    public void UpdateContent() => content.SetActive(MyInfo.OceanBonus is { Feed: > 0 } or { Clean: > 0 });

    public IEnumerator ShowWithDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        UpdateContent();
    }

    protected override void Awake() => Hide();
}
