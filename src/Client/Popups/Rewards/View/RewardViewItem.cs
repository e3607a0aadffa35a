/*
 * Shows one reward, either as a picture with its value or as a fish model with title, points and
 * story button. Setup fills the item while both faces are hidden, Open reveals the face that fits
 * and its extras, ApplyVipBonus counts the bonus coins in, and Close plays the leaving animation.
 * Data decides between the faces and is null until Setup and after Clear, so Open must follow
 * Setup. The popup reads the start positions from here for its flights.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;

/// <summary>One reward of the reward view: a picture with its value, or a fish to be turned and read about.</summary>
public class RewardViewItem : Component
{
    const string OpenTrigger = "Open";
    const string CollectTrigger = "Collect";
    const string CoinsSuffix = " <size=17>COINS</size>";
    const string PointsSuffix = " <size=17>POINTS</size>";

    [Plays(OpenTrigger, CollectTrigger)]
    public Animator? anim;
    public RectTransform effectStartPos;
    public SceneObject notFishItem;

    /// <summary>A picture for each kind of reward, named after it.</summary>
    public VisibleToggle rewardVisibleToggle;
    public VisibleToggle vipClassVisibleToggle;
    public Text? valueText;
    public RectTransform additionalVipPoint;
    public Text additionalVipPointText;
    public VisibleToggle additionalVipClassVisibleToggle;
    public SceneObject? fishItem;
    public RectTransform fishAdditionalCoin;
    public Text fishAdditionalCoinText;
    public Text fishPointText;
    public Text fishTitle;
    public Transform fishRoot;
    public UIDragRotator itemRotator;
    public Button storyButton;
    public SetNumberPlayerTM fishAdditionalCoinNumberPlayer;
    public AnimatorParser openAnimation;

    /// <summary>Is on for a fish of the book, and off for a chest that held nothing but its coins.</summary>
    public VisibleToggle knownFishToggle;

    VipClassType vipClassType;
    /// <summary>
    /// Null for other rewards and for a fish that the book doesn't know; the story button then does
    /// nothing.
    /// </summary>
    BaseBookInfo? fishBook;

    /// <summary>
    /// Clear drops the subscribers, and Setup begins with Clear, so subscribe after Setup.
    /// </summary>
    public event Action<BaseBookInfo, Button>? OnClickStory;

    public RewardData? Data { get; private set; }

    public bool IsFish() => Data?.typeStr == RewardData.FISH;

    public Vector2 GetEffectStartPos() => effectStartPos.FlatPosition();

    public Vector2 GetAdditionalCoin_StartPos() => fishAdditionalCoin.FlatPosition();

    public Vector2 GetAdditionalVipPoint_StartPos() => additionalVipPoint.FlatPosition();

    public void Setup(RewardData data, VipClassType vipClassType)
    {
        // Must come first, as it would wipe what the next lines store. Data is then set before
        // IsFish, which reads it.
        Clear();
        Data = data;
        this.vipClassType = vipClassType;
        if (IsFish())
            UpdateFishBook(data);
        else
            UpdateKind(data);
    }

    public void Open()
    {
        anim.OrNull()?.SetTrigger(OpenTrigger);
        notFishItem.SetActive(!IsFish());
        fishItem.OrNull()?.SetActive(IsFish());
        if (IsFish())
        {
            itemRotator.Reveal();
            UpdateFishAdditionalReward(Data!);
        }
        else
        {
            UpdateKind(Data!);
            UpdateAdditionalVipPoint(Data!);
        }
    }

    public void Close() => anim.OrNull()?.SetTrigger(CollectTrigger);

    /// <summary>
    /// Waits for the opening animation, so that the popup can hold the VIP bonus back until the
    /// last item is open.
    /// </summary>
    public IEnumerator WaitForOpen()
    {
        yield return openAnimation.WaitForDuration(0);
    }

    public void ApplyVipBonus()
    {
        // Also leaves when Data is null.
        if (Data is not { additionalVipCoin: > 0 })
            return;
        SetNumberPlayerTM counter = fishAdditionalCoinNumberPlayer;
        // With 1000 coins and a bonus of 200 the text counts from 1000 to 1200, the same sum that
        // the popup throws as one flight.
        counter.Play(Data.additionalCoin, Data.additionalCoin + Data.additionalVipCoin, counter.duration, counter.ease, "", CoinsSuffix);
    }

    public void Clear()
    {
        notFishItem.SetActive(false);
        fishItem.OrNull()?.SetActive(false);
        anim.OrNull()?.ResetAllTriggers();
        fishBook = null;
        Data = null;
        OnClickStory = null;
        vipClassType = VipClassType.none;
    }

    protected override void Awake() => storyButton.clicked.Add(OnStoryButton);

    void OnStoryButton()
    {
        if (fishBook is not null)
            OnClickStory?.Invoke(fishBook, storyButton);
    }

    void UpdateKind(RewardData data)
    {
        rewardVisibleToggle.TurnOnByNameInMultiple(data.typeStr);
        // The class badge is switched for VIP points only; it shows the class handed to Setup.
        if (data.typeStr == RewardData.VIP_POINT)
            vipClassVisibleToggle.TurnOnByNameInMultiple(vipClassType.ToString());
        UpdateValueText(data);
    }

    void UpdateValueText(RewardData data)
    {
        // Boosters have a number format of their own; other values get thousands separators. The
        // result goes into the wording for the type.
        string valueStr = RewardTexts.IsBooster(data.Type) ? data.value.ToBoosterRewardHM() : data.value.ToComma();
        valueText.OrNull()?.Content = StringUtils.Format(RewardTexts.VerboseFormat(data.Type), valueStr);
    }

    void UpdateFishBook(RewardData data)
    {
        // For a fish, value is its number in the book and not an amount. Without an entry the
        // title and points stay empty, the toggle is off and no model appears.
        fishBook = MyInfo.Ocean.Book.GetBookInfo(SeaItemType.f, (int)data.value);
        knownFishToggle.IsOn = fishBook is not null;
        fishTitle.Content = fishBook?.Title ?? "";
        UpdateFishModel();
        fishPointText.Content = fishBook?.Point.ToComma() ?? "";
    }

    void UpdateFishModel()
    {
        SceneObject? model = fishBook?.GetModel(fishBook.Type, fishBook.ID, true);
        // Walks a copy, since destroying children would change the sequence under the loop. The
        // new model gets its parent only afterwards, or it would be destroyed with the old ones.
        foreach (Transform child in fishRoot.Children.ToArray())
            child.SceneObject.Destroy();
        // Without a model there is nothing to turn, so the rotator is switched off and its target
        // cleared.
        itemRotator.SceneObject.SetActive(model is not null);
        itemRotator.Target = model?.Transform;
        if (model is null)
            return;
        model.Transform.SetParent(fishRoot, false);
        // The model takes over the layer of its root, so that it is drawn along with it.
        model.Transform.ToLayer(fishRoot.SceneObject.Layer);
        // Needs the new target set above; a turn given to the previous fish doesn't carry over.
        itemRotator.ResetRotationImmediately();
    }

    void UpdateFishAdditionalReward(RewardData data)
    {
        fishAdditionalCoin.SceneObject.SetActive(data.additionalCoin > 0);
        // Shows the coins without the VIP bonus, which ApplyVipBonus adds later.
        fishAdditionalCoinText.Content = data.additionalCoin.ToComma() + CoinsSuffix;
    }

    void UpdateAdditionalVipPoint(RewardData data)
    {
        additionalVipPoint.SceneObject.SetActive(data.additionalVipPoint > 0);
        if (data.additionalVipPoint <= 0)
            return;
        // Uses the class from before, as the popup's throw does, and not the class given to Setup.
        additionalVipClassVisibleToggle.TurnOnByNameInMultiple(MyInfo.VipClass.TypeBefore.ToString());
        additionalVipPointText.Content = data.additionalVipPoint.ToComma() + PointsSuffix;
    }
}
