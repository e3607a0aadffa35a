/*
 * Moves the bar's parts between their resting places and places MOVE_DISTANCE away. RememberPlaces
 * has to run first, while everything is at rest, because Show returns to those places and an
 * animated Hide counts from them. The row and the shop button change only their height, while the
 * home and settings buttons move diagonally. Both movers stop the part's running tween before they
 * act, so the latest call wins.
 */
namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>How the bar slides in and out: the row upwards, the buttons into their corners.</summary>
partial class TopUI
{
    const float MoveDuration = 0.3f;
    const float ShopHideDuration = 0.5f;
    const float InfoDelay = 0.12f;
    const float HomeDelay = 0.2f;
    const float SettingDelay = 0.3f;

    Vector2 defaultInfoRootUiPos;
    Vector2 defaultShopButtonUiPos;
    Vector2 defaultHomeButtonUiPos;
    Vector2 defaultSettingButtonUiPos;

    public void Show(bool animation)
    {
        // The parts start one after another: shop at once, row after 0.12 s, home after 0.2 s,
        // settings after 0.3 s. With 0.3 s of movement each, the bar is complete after 0.6 s.
        MoveRow(infoRoot, defaultInfoRootUiPos.Y, animation, MoveDuration, InfoDelay);
        MoveRow(shopButton, defaultShopButtonUiPos.Y, animation, MoveDuration, 0);
        MoveButton(homeButtonRoot, defaultHomeButtonUiPos, animation, Ease.OutExpo, HomeDelay);
        MoveButton(settingButton.RectTransform, defaultSettingButtonUiPos, animation, Ease.OutExpo, SettingDelay);
    }

    public void Hide(bool animation)
    {
        MoveRow(infoRoot, HiddenHeight(infoRoot, defaultInfoRootUiPos), animation, MoveDuration, 0);
        MoveRow(shopButton, HiddenHeight(shopButton, defaultShopButtonUiPos), animation, ShopHideDuration, 0);
        HideButton(homeButtonRoot, defaultHomeButtonUiPos, new Vector2(-MOVE_DISTANCE, MOVE_DISTANCE));
        HideButton(settingButton.RectTransform, defaultSettingButtonUiPos, new Vector2(MOVE_DISTANCE, MOVE_DISTANCE));

        // An animated hide counts from the resting place, so one begun halfway through a Show
        // still ends at the right spot: a rest at -20 gives 130. Without animation it counts from
        // where the part stands now.
        float HiddenHeight(RectTransform part, Vector2 shown) => (animation ? shown.Y : part.AnchoredPosition.Y) + MOVE_DISTANCE;

        void HideButton(RectTransform button, Vector2 shown, Vector2 way) =>
            MoveButton(button, (animation ? shown : button.AnchoredPosition) + way, animation, Ease.InOutQuint, 0);
    }

    void RememberPlaces()
    {
        defaultInfoRootUiPos = infoRoot.AnchoredPosition;
        defaultShopButtonUiPos = shopButton.AnchoredPosition;
        defaultHomeButtonUiPos = homeButtonRoot.AnchoredPosition;
        defaultSettingButtonUiPos = settingButton.RectTransform.AnchoredPosition;
    }

    static void MoveRow(RectTransform part, float height, bool animation, float duration, float delay)
    {
        // The old tween is dropped where it is, not completed, so the part goes on from its
        // present height without a jump.
        Tweens.Kill(part);
        if (animation)
            part.TweenAnchoredY(height, duration).SetEase(Ease.OutQuint).SetDelay(delay);
        else
            part.AnchoredPosition = part.AnchoredPosition with { Y = height };
    }

    static void MoveButton(RectTransform button, Vector2 place, bool animation, Ease ease, float delay)
    {
        Tweens.Kill(button);
        if (animation)
            button.TweenAnchored(place, MoveDuration).SetEase(ease).SetDelay(delay);
        else
            button.AnchoredPosition = place;
    }
}
