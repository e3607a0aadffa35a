/*
 * Draws a fish's points and price at once, and its total when the server has answered. Setup
 * starts the request, and UpdateCountOffset adds purchases to both counts at any time, even while
 * the total is still loading. The latest offset is remembered and applied when the total arrives.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>A fish's figures: its points, its price, and how many the player has.</summary>
public class FishStatusView : Component
{
    public const string FishBoard = "FishValue", SwimmerBoard = "OnlyUnique";

    const int FramesADot = 60;

    static readonly string[] loadingTexts = ["...", ".", ".."];

    public VisibleToggle countVisibleToggle;
    public Text totalCountText, seaCountText;
    public ValueText happinessText, coinText, pearlText, ticketText;
    public SceneObject freeView;

    int countInThisSea, countOffset;
    /// <summary>
    /// Null until the server has answered, which keeps UpdateCountOffset from writing over the
    /// loading dots.
    /// </summary>
    int? countTotal;

    /// <param name="isInStore">There, what was just bought is not yet in the server's total; elsewhere, fish have only changed places.</param>
    public void Setup(BaseBookInfo bookInfo, bool isInStore)
    {
        countOffset = 0;
        countTotal = null;
        countVisibleToggle.TurnOnByNameInMultiple(bookInfo.Type switch { SeaItemType.f => FishBoard, SeaItemType.s => SwimmerBoard, _ => "" });
        happinessText.UpdateValueWithSign(bookInfo.Point);
        freeView.SetActive(bookInfo.IsFree);
        FishStoreInventoryItemCost.Draw(bookInfo, coinText, pearlText, ticketText);
        // Stops the wait for the fish shown before, whose late answer would otherwise be written
        // as this one's total.
        StopAllRoutines();
        StartRoutine(LoadCountRoutine(bookInfo, isInStore));
    }

    public void UpdateCountOffset(int offset)
    {
        countOffset = offset;
        seaCountText.Content = $"{countInThisSea + offset}";
        if (countTotal is { } total)
            totalCountText.Content = $"{total + offset}";
    }

    IEnumerator LoadCountRoutine(BaseBookInfo bookInfo, bool isInStore)
    {
        countInThisSea = bookInfo.CountInThisSea;
        UpdateCountOffset(0);
        IRequest<FishInfoResponse> request = NetworkSystem.HTTPRequester.FishInfo(MyInfo.Ocean.CurrentSeaID, bookInfo.ID);
        for (int frame = 0; !request.isDone || !request.isSuccess; frame++)
        {
            // Each text stays for 60 frames: 0 to 59 give the first, 60 to 119 the second, 120 to
            // 179 the third, and 180 starts over.
            totalCountText.Content = loadingTexts[frame / FramesADot % loadingTexts.Length];
            yield return null;
        }
        // In the store, a server total of 5 with 2 noted in SeaItemSync gives 7. An answer without
        // data counts as 0.
        countTotal = (request.data!.data?.total ?? 0) + (isInStore ? MyInfo.Ocean.SeaItemSync.Count(bookInfo.Type, bookInfo.ID) : 0);
        // Brings in what was bought during the wait: with a total of 7 and an offset of 1, the
        // text says 8.
        UpdateCountOffset(countOffset);
        totalCountText.SetAlpha(0);
        totalCountText.TweenFade(1, 0.345f).SetEase(Ease.OutCirc);
    }
}
