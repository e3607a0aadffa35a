/*
 * Writes the sea's number when the object is enabled and again whenever the current sea changes.
 */
namespace Keltro.UI;

using Keltro.User;
using Pelmora.Engine;

/// <summary>Keeps a text showing the number of the current sea.</summary>
public class SeaNameDisplay : Component
{
    public Text nativeText;

    MyOcean? ocean;

    public void UpdateText() => nativeText.Content = $"{MyInfo.Ocean.CurrentSeaID}";

    protected override void Awake()
    {
        // Kept so that OnDestroy unsubscribes from this same object, even if MyInfo.Ocean has been
        // replaced by then.
        ocean = MyInfo.Ocean;
        ocean.OnCurrentSeaChanged += OnSeaChangedHandler;
    }

    protected override void OnEnable() => UpdateText();

    protected override void OnDestroy() => ocean?.OnCurrentSeaChanged -= OnSeaChangedHandler;

    void OnSeaChangedHandler(int seaID, string seaName, int star) => UpdateText();
}
