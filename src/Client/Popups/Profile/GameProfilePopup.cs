/*
 * Runs the profile popup: it loads the profile, shows the layer of one tab at a time and puts a
 * common header beside the profile and the records. Open leads through Init to loading, and
 * OnLoadComplete then resets the layers and asks for the first content. From there on, work that
 * takes time is put into stateQueue as a state, and each state but None has a routine here with
 * the same name and "Routine" at its end. Closing is such a state too, so the layers can finish
 * their own work before the popup goes.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Platform;
using Keltro.User;
using Nibo.Popup;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;

/// <summary>The player's profile, records and inbox.</summary>
public class GameProfilePopup : PreLoadingPopup
{
    const string RejectedNick = "reject";

    public List<Toggle> tabToggles = [];
    public List<VisibleToggle> tabVisibleToggles = [];
    public List<BaseGameProfilePopupLayer> layers = [];
    public GameProfilePopupCommonProfile commonProfile;
    public GameProfilePopupProfile profile;
    public GameProfilePopupRecord record;
    public GameProfilePopupInbox inbox;

    readonly StateQueue<GameProfilePopupState> stateQueue;
    bool initOnce;
    bool loadOnce;

    /// <summary>The player has been told, and needn't be told again by whatever else would ask the server.</summary>
    bool hasLoadFailed;
    int tabIndex;

    public GameProfilePopup() => stateQueue = new(this);

    public bool RunAsFake
    {
        get;
        set
        {
            layers.ForEach(layer => layer.RunAsFake = value);
            field = value;
        }
    }

    /// <summary>
    /// UpdateTab switches the header, so this is right for a new tab only after UpdateTab has run.
    /// </summary>
    bool HasHeader => commonProfile.SceneObject.ActiveSelf;

    /// <summary>What is on its way to a tab would be lost without it.</summary>
    bool CanLeaveTab => layers.TrueForAll(layer => !layer.SceneObject.ActiveInHierarchy || layer.CanBack());

    /// <param name="tabIndex">-1 keeps the tab.</param>
    public void Open(int tabIndex)
    {
        // Only the number is kept here; the toggles and layers follow in UpdateTab when loading is
        // complete.
        if (tabIndex != -1)
            this.tabIndex = tabIndex;
        Init();
        StartLoading();
    }

    public void UpdateTab()
    {
        MarkTab();
        foreach (BaseGameProfilePopupLayer layer in layers)
        {
            // All layers are reset, not only the one being left, so whatever a layer has borrowed
            // goes back before another is shown.
            layer.Reset();
            layer.SceneObject.SetActive(false);
        }
        layers[tabIndex].SceneObject.SetActive(true);
        commonProfile.SceneObject.SetActive(layers[tabIndex] is GameProfilePopupProfile or GameProfilePopupRecord);
    }

    public void UpdateContent()
    {
        // What belongs to the header is known without the server.
        bool canShow = HasHeader || !hasLoadFailed;
        // Facebook is asked at most once for each load, and not after a failed one.
        bool asksFacebook = HasHeader && !hasLoadFailed && !loadOnce;
        loadOnce = true;
        // It goes in before the content, because the header copies the Facebook state when its
        // content is updated.
        if (asksFacebook)
            stateQueue.Add(GameProfilePopupState.UpdateFacebook);
        if (canShow)
            stateQueue.Add(GameProfilePopupState.UpdateContent);
    }

    public void OpenErrorPopup(string message)
    {
        // Waiting states are dropped first, so none of them runs behind the error. Closing the
        // error then closes this popup as well.
        stateQueue.Reset();
        Popups.Error(message, ErrorPopup.ActionType.None).Async().OnClose(Close);
    }

    public override void Close()
    {
        // With the edit view open, the first call closes only that view, and the next one closes
        // the popup.
        if (commonProfile.EditView.IsOpened)
            commonProfile.EditView.Close();
        else if (CanLeaveTab)
            stateQueue.Add(GameProfilePopupState.Release);
    }

    public override bool CanBack() => !Popups.IsLoading() && CanLeaveTab;

    protected override IEnumerator OnLoading(Action<Result> onResult)
    {
        if (!RunAsFake)
            yield return LoadProfileRoutine();
    }

    protected override void OnLoadComplete(Result? result)
    {
        foreach (BaseGameProfilePopupLayer layer in layers.Prepend(commonProfile))
        {
            layer.ResetOnce();
            layer.Reset();
        }
        // Both this and UpdateTab must come before UpdateContent, which reads loadOnce and,
        // through HasHeader, the tab that is shown.
        loadOnce = false;
        UpdateTab();
        stateQueue.Reset();
        UpdateContent();
    }

    void Init()
    {
        // The popup can be opened again, and adding the toggle handlers twice would run
        // OnTabChanged twice for one press.
        if (initOnce)
            return;
        initOnce = true;
        foreach (BaseGameProfilePopupLayer layer in layers)
        {
            layer.Init();
            // The inbox needs it to set up the coin display. It is set after the layer's Init,
            // which therefore can't use it.
            layer.RootTransform = Transform;
        }
        foreach ((int index, Toggle toggle) in tabToggles.Index())
            toggle.changed.Add(isOn => OnTabChanged(index, isOn));
        commonProfile.OnEditSaved = () => stateQueue.Add(GameProfilePopupState.SaveProfile);
        commonProfile.OnShopClosed = () => stateQueue.Add(GameProfilePopupState.UpdateContent);
        profile.OnFacebookLoginToggled = isOn =>
        {
            stateQueue.Add(GameProfilePopupState.TogglePlatformLogin, new TogglePlatformInfo(PlatformLoginType.Facebook, isOn));
            // The content follows the login in the queue, so it shows the state that the login has
            // led to.
            stateQueue.Add(GameProfilePopupState.UpdateContent);
        };
        inbox.OnError = OpenErrorPopup;
    }

    void OnTabChanged(int index, bool isOn)
    {
        // Changing tabs also reports the toggle that goes off; only the one that goes on counts.
        if (!isOn || index == tabIndex)
            return;
        if (!CanLeaveTab)
        {
            // The toggle has already moved, so the marks are put back to the tab that stays.
            MarkTab();
            return;
        }
        tabIndex = index;
        UpdateTab();
        UpdateContent();
    }

    void MarkTab()
    {
        for (int i = 0; i < tabToggles.Count; i++)
        {
            // Setting it with the event would lead back into OnTabChanged.
            tabToggles[i].SetWithoutEvent(i == tabIndex);
            tabVisibleToggles[i].IsOn = i == tabIndex;
        }
    }

    IEnumerator LoadProfileRoutine()
    {
        IRequest<ProfileResponse> request = NetworkSystem.HTTPRequester.Profile();
        yield return request.WaitBehindIndicator();
        // UpdateContent reads this later: after a failure the inbox isn't filled, while the header
        // tabs still show what is known.
        hasLoadFailed = !request.isSuccess;
        if (request.isSuccess)
            NetworkSystem.HTTPHandler.Do(request.data!);
        else
            OpenErrorPopup(request.ErrorText());
    }

    IEnumerator UpdateFacebookRoutine()
    {
        yield return PlatformLoginSystem.Instance.UpdateFacebook();
    }

    IEnumerator UpdateContentRoutine()
    {
        if (HasHeader)
        {
            // This also closes the edit view, whichever state asked for the update.
            commonProfile.Reset();
            yield return commonProfile.UpdateContent();
        }
        layers[tabIndex].Reset();
        yield return layers[tabIndex].UpdateContent();
    }

    IEnumerator TogglePlatformLoginRoutine(TogglePlatformInfo info)
    {
        yield return PlatformLoginSystem.Instance.TogglePlatformLogin(info);
    }

    IEnumerator SaveProfileRoutine()
    {
        // The three values are copied before the wait, so what is stored on success is exactly
        // what was sent, even if the player's entries change meanwhile.
        MyProfile mine = MyInfo.Profile;
        string nick = mine.NickInSave;
        int picNum = mine.PicNumInSave;
        string picUrl = mine.PicUrlInSave;
        IRequest<ClientResponse> request = NetworkSystem.HTTPRequester.ProfileSet(nick, picNum, picUrl);
        yield return request.WaitBehindIndicator();
        if (request.isSuccess)
        {
            mine.Update(nick, picNum, picUrl);
            commonProfile.EditView.Close();
        }
        else if (request.ErrorText() == RejectedNick)
        {
            // The edit view stays open, so the player can try another name. It stays open after
            // other errors too.
            commonProfile.EditView.Warning();
        }
        else
        {
            Popups.Error(request.ErrorText(), ErrorPopup.ActionType.None).Async();
        }
    }

    IEnumerator ReleaseRoutine()
    {
        if (HasHeader)
            yield return commonProfile.Unload();
        // Hidden layers are unloaded as well, one after another, since a tab left earlier may
        // still have something to fetch. The popup itself closes last.
        foreach (BaseGameProfilePopupLayer layer in layers)
            yield return layer.Unload();
        base.Close();
    }
}
