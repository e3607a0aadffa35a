/*
 * Runs a board on which the player opens tiles until three show the winning jackpot, or three of
 * each of two winners in the double mode. Init deals the values, then PrePickRoutine plays what
 * the mode does to the board, and the inherited PickRoutine enables the tiles. OnClickPickSymbol
 * counts the matches and sets isCompletePick, which ends PickRoutine. In the upgrade mode
 * SetUpgradeJackpot has to come before PrePickRoutine.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using static SlotGame.Machine.S1065.SlotMachine1065;

/// <summary>The second pick: three alike win their jackpot.</summary>
public sealed class JackpotPick1065 : Pick1065
{
    const int REMOVE_JACKPOT = 5, SELECT_JACKPOT_NUM = 3;

    static readonly int[] JACKPOT_KIND = [5, 6, 7, 8, 9], JACKPOT_ARRAY = [5, 5, 6, 6, 7, 7, 8, 8, 9, 9];

    public SceneObject normalPickTextObject;

    /// <summary>Before and after the first of two jackpots is complete.</summary>
    public SceneObject doublePickTextObject1, doublePickTextObject2;

    public float preJackpotPickDelay = 0.3f, removeJackpotHUDDelay = 0.9f, removeJackpotPickDelay = 0.45f, preUpgradeJackpotDelay = 1.8f;
    public SoundPlayer sfxPick, sfxMatch, sfxRemoveJackpot, sfxUpgradeJackpot;

    SuperPickMode pickMode;

    /// <summary>From the top jackpot down, like the panel.</summary>
    long[] upgradeJackpotList = [];

    bool IsDouble => pickMode == SuperPickMode.DOUBLE_PICK_JACKPOT;

    /// <param name="index2">Counts only where two jackpots are won.</param>
    public void Init(SuperPickMode mode, int index1, int index2)
    {
        Init();
        pickMode = mode;
        selectIndex = index1;
        // Zero is no kind on this board, so with a single winner neither the click count nor
        // EndPickRoutine can match a second one.
        doubleSelectIndex = IsDouble ? index2 : 0;
        Deal(JACKPOT_KIND, JACKPOT_ARRAY, IsDouble ? [index1, index2] : [index1]);
        // Takes out all three 5s, which leaves 12 of the 15 values for the tiles that
        // RemoveLeastJackpot doesn't open. The winner must not be 5 here, or the board could never
        // finish.
        if (mode == SuperPickMode.REMOVE_5_JACKPOT)
            pickSelectList.RemoveAll(jackpot => jackpot == REMOVE_JACKPOT);
        normalPickTextObject.SetActive(!IsDouble);
        doublePickTextObject1.SetActive(IsDouble);
        doublePickTextObject2.SetActive(false);
    }

    /// <param name="jackpotCoin">From the least jackpot up.</param>
    public void SetUpgradeJackpot(long[] jackpotCoin) => upgradeJackpotList = [.. Enumerable.Reverse(jackpotCoin)];

    public IEnumerator PrePickRoutine()
    {
        if (pickMode == SuperPickMode.REMOVE_5_JACKPOT)
        {
            yield return RemoveLeastJackpot();
        }
        else if (pickMode == SuperPickMode.UPGRADE_JACKPOT)
        {
            sfxUpgradeJackpot.Play();
            jackpotHUD.UpgradeJackpot(upgradeJackpotList);
            yield return Wait.Seconds(preUpgradeJackpotDelay);
        }
        else
        {
            yield return Wait.Seconds(preJackpotPickDelay);
        }
    }

    public override void OnClickPickSymbol(PickSymbol1065 tile)
    {
        if (isCompletePick)
            return;
        sfxPick.Play();
        int jackpot = Uncover(tile);
        // Uncover reads the value at pickSelectIndex, so the base may step on only afterwards. The
        // base also lists the tile as opened, which the hit and almost animations below rely on.
        base.OnClickPickSymbol(tile);
        int found = 0;
        if (jackpot == selectIndex)
            found = ++selectCount;
        else if (jackpot == doubleSelectIndex)
            found = ++doubleSelectCount;
        // With two winners the counts are equal here only when both are 3: 3 and 1 swaps the hint
        // text and goes on, 3 and 3 ends the pick.
        if (found == SELECT_JACKPOT_NUM)
            SetCompletePick(!IsDouble || selectCount == doubleSelectCount, jackpot);
        SetAlmostPick(JACKPOT_KIND);
    }

    IEnumerator RemoveLeastJackpot()
    {
        sfxRemoveJackpot.Play();
        jackpotHUD.RemoveJackpot();
        yield return Wait.Seconds(removeJackpotHUDDelay);
        PickSymbol1065[] tiles = [.. pickSymbolList];
        tiles.Shuffle();
        foreach (PickSymbol1065 tile in tiles[..SELECT_JACKPOT_NUM])
        {
            tile.SetPickIndex(REMOVE_JACKPOT);
            tile.Dim(true);
            // Listed as opened without a step of pickSelectIndex or a count in savePickedDic, so
            // PickRoutine neither enables nor nudges the tile, and the 5s don't count as almost
            // complete.
            SetOpened(tile);
            yield return Wait.Seconds(removeJackpotPickDelay);
        }
    }

    void SetCompletePick(bool isComplete, int index)
    {
        isCompletePick = isComplete;
        if (!isComplete)
        {
            doublePickTextObject1.SetActive(false);
            doublePickTextObject2.SetActive(true);
        }
        HitPickSymbol(index, () => jackpotHUD.HitJackpot(index));
        sfxMatch.Play();
    }
}
