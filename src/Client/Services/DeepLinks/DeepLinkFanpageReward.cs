namespace Keltro;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;

/// <summary>The reward of a link on the game's fan page.</summary>
public class DeepLinkFanpageReward : IDeepLinkReward
{
    const string ERROR_ID_INVALID = "LinkIdInvalid", ERROR_ALREADY_RCEIVED = "AlreadyReceived";
    const string Comfort = "Get different rewards\nat the sea aquarium.";

    public DeepLinkFanpageReward() => Pelmora.Engine.World.Beginning += () => IsProcessing = false;

    public bool IsProcessing { get; private set; }

    /// <summary>A link without parameters is never claimed, so nobody need stop for it.</summary>
    public bool HasReward => Links.HasData && !IsProcessing && FindLinks().Count > 0;

    static DeepLinkSystem Links => DeepLinkSystem.Instance;

    /// <param name="onDropped">The scene has changed over the reward.</param>
    public static IEnumerator GetFanpageReward(DeepLinkData link, Action? onDropped = null)
    {
        bool isArriving = LoadingScreenSystem.Instance.IsLoading;
        Popups.ShowLoading(true);
        IRequest<FanpageRewardResponse> request = NetworkSystem.HTTPRequester.FanPageReward(link.GetParameter("link_key"));
        yield return request.WaitForResponse();
        Popups.HideLoading();
        Links.RemoveData(link);
        if (request is not { isSuccess: true, data: { ret: 0, data: { } reward } })
        {
            HandleError(request.data?.error);
            yield break;
        }
        // The player has left meanwhile: the balances that are read on the way have it, and the view would book it again.
        if (!isArriving && LoadingScreenSystem.Instance.IsLoading)
            yield break;
        RewardViewPopup.OpenType opening = reward.is_mystery == 1 ? RewardViewPopup.OpenType.MysteryBox : RewardViewPopup.OpenType.Normal;
        yield return Popups.RewardView(reward.rwd ?? "", reward.val, opening, RewardViewPopup.Location.Normal).OnDropped(onDropped).WaitForClose();
    }

    public static void HandleError(string? errorType)
    {
        string title = errorType switch
        {
            ERROR_ID_INVALID => "This reward link has expired",
            ERROR_ALREADY_RCEIVED => "The link has already been rewarded.",
            _ => "",
        };
        bool isKnown = title != "";
        Popups.Warning(isKnown ? Comfort : "Unknow error", WarningPopup.ActionType.None,
            isKnown ? WarningPopup.TitleType.Basic : WarningPopup.TitleType.Network, title, useCloseButton: true);
    }

    public void Claim(Action? onComplete) => Links.StartRoutine(WaitForClaim(onComplete));

    /// <summary>The claim runs on by itself when the caller's scene ends meanwhile.</summary>
    public IEnumerator WaitForClaim()
    {
        yield return Links.StartRoutine(WaitForClaim(null));
    }

    public IEnumerator WaitForClaim(Action? onComplete)
    {
        if (HasReward)
        {
            IsProcessing = true;
            foreach (DeepLinkData link in FindLinks())
                yield return GetFanpageReward(link, () => IsProcessing = false);
            IsProcessing = false;
        }
        onComplete?.Invoke();
    }

    static List<DeepLinkData> FindLinks() => Links.FindDatas(DeepLinkSystem.PROTOCOL_FANPAGE).FindAll(link => link.HasParameter);
}
