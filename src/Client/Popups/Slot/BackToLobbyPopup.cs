namespace Keltro.Popup;

using System.Collections;
using Keltro.Scene;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Covers the way from a slot to the sea that has just opened.</summary>
public sealed class BackToLobbyPopup : PopupBehaviour
{
    /// <summary>Seconds until the sea is loaded.</summary>
    public float delay = 4;
    public Text infoText;
    public RectTransform loadingIndicatorRoot;

    LoadingIndicator? loadingIndicator;

    public void Open() => Open(delay);

    public void Open(string info) => Open(info, delay);

    public void Open(string info, float delay)
    {
        infoText.Content = info;
        Open(delay);
    }

    /// <summary>Being shown counts down as well; whichever ends first goes to the sea.</summary>
    public void Open(float delay) => StartRoutine(GoToSea(delay));

    protected override void OnEnable() => Open();

    protected override void OnDisable() => LoadingIndicator.Return(ref loadingIndicator);

    IEnumerator GoToSea(float delay)
    {
        LoadingIndicator.Return(ref loadingIndicator);
        loadingIndicator = LoadingIndicator.Get(loadingIndicatorRoot, autoReturn: false);
        loadingIndicator.Transform.LocalScale = System.Numerics.Vector3.One;
        loadingIndicator.Show(false);
        yield return Wait.Seconds(delay);
        StopAllRoutines();
        LoadingIndicator.Return(ref loadingIndicator);
        Close();
        SceneSystem.LoadCurrentOcean();
    }
}
