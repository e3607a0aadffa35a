/*
 * Ties the pig machine into the common flow of a spin by overriding its states. SpinStartState
 * clears what the last spin left, OnSymbolAppeared notes where pigs land, and GetStateBeforeEnd
 * sends the machine into the bonus if the extras hold pigs. The bonus itself and its frame moves
 * are in the same partial class and read the fields set here.
 */
namespace SlotGame.Machine.S1030;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Enough pigs are broken open one by one, and their values collected in a safe.</summary>
public sealed partial class SlotMachine1030 : SlotMachine
{
    public const string POPUP_INTRO = "IntroPopup1030", POPUP_BONUS = "BonusPopup1030", POPUP_JACKPOT = "JackpotPopup1030";

    const string STATE_BONUS = "BonusState";

    /// <summary>
    /// Sheet1030.Pig as text, because the symbols on the reels carry their ids as strings.
    /// </summary>
    public string bonusSymbolID = "11";
    public BonusHUD1030 bonusHUD;
    public SceneObject bonusEffect;
    public SoundPlayer sfxAppearBonusSymbol;

    /// <summary>The last reel on which a pig has landed.</summary>
    int targetBonusReelIndex;

    public void OnSymbolAppeared(ReelEffect.TriggeredInfo info)
    {
        if (info.symbolInfo.id != bonusSymbolID)
        {
            IdleToIdle2(info.symbolInfo.column, info.symbolInfo.row);
            return;
        }
        bonusHUD.HandleAnimation();
        // Max keeps the furthest reel whatever order the pigs are reported in: columns 0, 2, 1
        // leave 2.
        targetBonusReelIndex = Math.Max(targetBonusReelIndex, info.symbolInfo.column);
        sfxAppearBonusSymbol.Play();
    }

    /// <summary>
    /// The base check has to report null data, since the pig check reads the extras without testing
    /// for it.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? Sheet1030.FindExtrasFault(spinData!.extras);

    protected override IEnumerable<string> OwnPopups => [POPUP_INTRO, POPUP_BONUS, POPUP_JACKPOT];

    protected override IEnumerator EnterState()
    {
        yield return WaitForClose(OpenOwnPopup<BasePopup1030>(POPUP_INTRO, popup => popup.Open(), dimming: 0));
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        AllIdle2ToIdle();
        // Reset before the base state runs, or a pig far right in the last spin would still count
        // in this one.
        targetBonusReelIndex = 0;
        bonusHUD.Hide();
        yield return base.SpinStartState();
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        reelGroupHelper.HitScatterSymbols();
    }

    /// <summary>
    /// Index 1 is the value of the first pig, at least 10 when there is a bonus. Extras that are
    /// too short, or hold 0 there, leave the choice to the base. The count is tested first, so that
    /// index 1 is there to read.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        Info.GetExtrasCount() >= 2 && Info.GetExtraValue(1) >= 1 ? STATE_BONUS : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    void OnSlotMachineAwake() => bonusEffect.SetActive(false);

    /// <summary>A scatter that may still count goes on glowing.</summary>
    void IdleToIdle2(int column, int row) => reelGroup.GetReel(column)!.GetMainSymbol(row).AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Idle, 1);

    /// <summary>
    /// Undoes IdleToIdle2 on the scatters shown, so that none glows on into the next spin.
    /// </summary>
    void AllIdle2ToIdle()
    {
        foreach (Symbol scatter in reelGroup.ListShown().Where(symbol => symbol.isScatter))
            scatter.RemoveAllSubstituteVisuals();
    }
}
