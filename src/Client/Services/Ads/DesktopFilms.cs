/*
 * Answers a load request without loading anything, and a show request by opening a popup and
 * reporting how it ended. Initialize has to come first, since it stores the listener that gets the
 * answers; the routines run on the host.
 */
namespace Keltro;

using System.Collections;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Stands in for an ads service with a short film of the game's own.</summary>
sealed class DesktopFilms(Component host) : IAdsService
{
    IAdsListener? listener;

    public bool IsInitialized => listener is not null;

    public void Initialize(string gameID, bool testMode, IAdsListener listener) => this.listener = listener;

    public void Load(string placementID) => host.StartRoutine(LoadRoutine(placementID));

    public void Show(string placementID, string gamerID) => host.StartRoutine(ShowRoutine(placementID));

    IEnumerator LoadRoutine(string placementID)
    {
        // Keeps the promise of IAdsService to answer in a later frame.
        yield return null;
        listener?.OnAdLoaded(placementID);
    }

    IEnumerator ShowRoutine(string placementID)
    {
        FilmPopup? film = null;
        PopupObject<FilmPopup> popup = Popups.Film(opened => film = opened).Async();
        yield return null;
        yield return popup.WaitForClose();
        // Only the callback given to Popups.Film sets film, so null here means that it never ran.
        if (film is null)
            listener?.OnAdFailedToShow(placementID);
        else
            listener?.OnAdFinished(placementID, film.IsWatched ? AdsCompletion.Completed : AdsCompletion.Skipped);
    }
}
