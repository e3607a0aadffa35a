/*
 * Switches the bar between its normal, free-spin and link-respin looks, and slides it in and out
 * of view. The machine's reel-mode event, and Initialize once at the start, reach
 * OnChangeReelMode, which picks one of the three Swap methods; these set the counter, the bet
 * area, the bet buttons and the button sprites. OnUseSpinUI changes the sprites alone, apart from
 * the mode. Awake must have recorded defaultRootPos before Show is called, as that is where the
 * bar returns to.
 */
namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>How the bar looks in play and in features, and how it comes and goes.</summary>
partial class BottomUI
{
    const float SlideTime = 0.5f;

    Vector3 defaultRootPos;

    public Transform Root => root;

    public void SwapNormalMode()
    {
        freespinRoot.SetActive(false);
        ShowWholeBet();
        betButtonsRoot.OrNull()?.SceneObject.SetActive(true);
        SwapButtonSprites(false);
    }

    /// <summary>
    /// Without showFreespinCounting the counter and the bet area stay as they are; only the bet
    /// buttons go and the sprites change.
    /// </summary>
    public void SwapFreespinMode()
    {
        if (showFreespinCounting)
        {
            freespinRoot.SetActive(true);
            if (betFrespinDisplayType == BetFrespinDisplayType.Object)
                ShowFreeBet(true);
            else
                SetBetWidths(betFeatureWidth, betFeatureTextWidth);
        }
        betButtonsRoot.OrNull()?.SceneObject.SetActive(false);
        SwapButtonSprites(true);
    }

    /// <summary>
    /// Also undoes the free-spin counter and bet look, so a link that follows free spins doesn't
    /// inherit them.
    /// </summary>
    public void SwapLinkRespinMode()
    {
        freespinRoot.SetActive(false);
        ShowWholeBet();
        betButtonsRoot.OrNull()?.SceneObject.SetActive(false);
        SwapButtonSprites(true);
    }

    public void SetActive(bool show, bool animation)
    {
        if (show)
            Show(animation);
        else
            Hide(animation);
    }

    public void Show(bool animation)
    {
        // A slide still under way would go on moving the root and fight with the new position.
        Tweens.Kill(root);
        if (animation)
            root.TweenLocalMoveY(defaultRootPos.Y, SlideTime).SetEase(Ease.OutQuint);
        else
            root.LocalPosition = defaultRootPos with { Z = 0 };
    }

    public void Hide(bool animation)
    {
        Tweens.Kill(root);
        if (animation)
            root.TweenLocalMoveY(hidePosY, SlideTime).SetEase(Ease.OutQuint);
        else
            root.LocalPosition = root.LocalPosition with { Y = hidePosY };
        CloseSetting();
    }

    /// <summary>
    /// After a series only its total stays: beside that, the last spin's win would look like one more. Without a win the summary comes back.
    /// </summary>
    void OnChangeReelMode(ReelMode mode)
    {
        if (ignoreReelModeEvent)
            return;
        switch (mode)
        {
            case ReelMode.Regular or ReelMode.RespinOnRegular:
                SwapNormalMode();
                // A respin on the regular reels leaves the wins on show; only Regular itself goes
                // on to clear the spin's win.
                if (mode != ReelMode.Regular)
                    break;
                SetCurrentWinVisual(CurrentWinVisualType.Image);
                // Both totals must be 0: with 5000 still on show, or still held by the machine,
                // the summary stays away.
                if (slotMachine.Info.TotalWinCoins == 0 && GetTotalWinCoins() == 0)
                    SetTotalWinVisual(TotalWinVisualType.Summary);
                break;
            case ReelMode.Free or ReelMode.RespinOnFree:
                SwapFreespinMode();
                break;
            case ReelMode.LinkRespin:
                SwapLinkRespinMode();
                break;
        }
    }

    void OnUseSpinUI(bool value)
    {
        useSpinUiForSlotMachine = value;
        // When the machine gives the controls back during free spins or a respin, the feature
        // sprites stay, as the feature itself still calls for them.
        if (value)
            SwapButtonSprites(true);
        else if (slotMachine.Info is { IsFreespin: false, IsRespin: false } && slotMachine.CurrentReelMode is not (ReelMode.Free or ReelMode.RespinOnFree))
            SwapButtonSprites(false);
        UpdateButtons();
    }

    /// <summary>
    /// Undoes either free-spin look, the swapped object as well as the narrower widths.
    /// </summary>
    void ShowWholeBet()
    {
        ShowFreeBet(false);
        SetBetWidths(betNormalWidth, betNormalTextWidth);
    }

    /// <summary>
    /// With the Size type only betRoot is switched, and betFreeRoot is left untouched.
    /// </summary>
    void ShowFreeBet(bool value)
    {
        betRoot.SceneObject.SetActive(!value);
        if (betFrespinDisplayType == BetFrespinDisplayType.Object)
            betFreeRoot.OrNull()?.SetActive(value);
    }

    void SetBetWidths(float width, float textWidth)
    {
        betRoot.SetWidth(width);
        totalBetText.RectTransform.SetWidth(textWidth);
    }

    void SwapButtonSprites(bool isFeature)
    {
        autoSpinHint.OrNull()?.SetActive(!isFeature);
        Dress(spinButton, isFeature ? featureSpinButtonSpriteInfo : normalSpinButtonSpriteInfo);
        if (stopButton.Exists())
            Dress(stopButton, isFeature ? featureStopButtonSpriteInfo : normalStopButtonSpriteInfo);
    }

    static void Dress(Button button, ButtonSpriteInfo look)
    {
        (button.hoveredSprite, button.pressedSprite, button.disabledSprite) = (look.highlighted, look.pressed, look.disabled);
        if (look.image.Exists())
            look.image.Sprite = look.highlighted;
        button.Refresh();
    }
}
