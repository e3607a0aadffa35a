/*
 * Builds the popups that sell mission passes and pass levels, thank the buyer, and list what a
 * pass includes. Three Pass records hold the name, icon, colour, worth and selling words, and the
 * popups draw on them, so a pass looks the same wherever it appears. The product type, turned into
 * text, also names scene objects, clips and title choices, and these names must agree between the
 * place that makes them and the place that looks them up. Prices and rewards are left to fields
 * that the popups and their items own.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The popups that sell passes and levels.</summary>
public static class PassShop
{
    /// <summary>
    /// The two worths are constants of their own because other classes of the assembly can read
    /// them too; the records below take the same values.
    /// </summary>
    internal const int MissionPassWorth = 500;
    internal const int SuperPassWorth = 1000;

    /// <summary>
    /// Static fields are set from top to bottom, so the passes stand above the bundles whose
    /// delegates read them. The line breaks in the last argument divide the selling points on the
    /// card.
    /// </summary>
    static readonly Pass mission = new(MissionPassProductType.MissionPass, "MISSION PASS", "sports-medal", Tone.Blue, MissionPassWorth, "All upper-lane rewards\nThe vault at the end");
    static readonly Pass boost = new(MissionPassProductType.BoostPass, "BOOST PASS", "rocket", Tone.Coral, 750, "All of the Mission Pass\n20 levels at once\n50% more points");
    static readonly Pass super = new(MissionPassProductType.SuperPass, "SUPER PASS", "crown", Tone.Purple, SuperPassWorth, "All of the Boost Pass\n30 more levels\nThe Super Vault");

    public static readonly ContentBundle Purchase = new("popup_missionpasspurchase", bundle =>
    {
        MissionPassPurchasePopup popup = Template.Ui<MissionPassPurchasePopup>();
        Image window = popup.Stage("CHOOSE YOUR PASS", Scenery.Palace, 1100, 610, popup.OnCloseButtonClicked);
        popup.decoItems =
        [
            window.Picture(RewardArt.Hoard(200), 190, 190).At(-440, -170).Breathing().SceneObject,
            window.Picture(RewardArt.Chest(false, true, 200), 190, 190).At(440, -170).Breathing().SceneObject,
        ];
        HorizontalLayout row = window.Row(20).At(0, -18);
        // The super pass has two cards of the same product type. The last leaves out the line
        // about the Boost Pass and is named SuperPassExceptBoost, so it can be told from the
        // third. Three cards take 3 * 320 + 2 * 20 = 1000 of the window's 1100 units while four
        // would need 1340, so there is room for three at once.
        popup.items = [Card(row, mission), Card(row, boost), Card(row, super), Card(row, super with { Words = "30 more levels\nThe Super Vault" }, "ExceptBoost")];
        bundle.Add(popup);
    });

    /// <summary>
    /// Shows one of three faces, each with a clip to open and one to close.
    /// </summary>
    public static readonly ContentBundle Complete = new("popup_missionpasspurchasecom", bundle =>
    {
        MissionPassPurchaseCompletePopup popup = Template.Ui<MissionPassPurchaseCompletePopup>();
        popup.duration = 6;
        RectTransform content = popup.Box("content");
        content.Rays(MissionParts.Warm, 900).At(0, 70);
        content.Sparkles(800, 500, 30);
        // The order matters, since the pairs below pick the faces by index: mission, boost, super.
        Component[] faces = [Face(mission), Face(boost), Face(super)];
        content.Label("IS YOURS!", 46).At(0, -140);
        popup.okButton = content.Button("GREAT!", Tone.Green, 280).At(0, -240);
        // A clip takes the name of its face, which is the product type, so the mission pass has
        // MissionPass and Close MissionPass. The content pops in up to 0.6 seconds and the face
        // then pulses until 1.2. Every closing clip calls OnSuperVaultAnimEnd, whichever pass was
        // bought.
        Animator animator = popup.Animate([
            new Clip("Wait", 0.1f).Fade(content, 0, 0),
            .. faces.Select(face => new Clip(face.Name, 1.6f).Only(faces, face).PopsIn(content, 0, 0.6f).Pulse(face, 1.2f, 0.6f, 1.2f)),
            .. faces.Select(face => new Clip($"Close {face.Name}", 0.3f).Only(faces, face).PopsOut(content).Call(0.25f, popup.OnSuperVaultAnimEnd))]);
        // Pair looks clips up in the animator, so it can run only after the animator has been
        // made.
        popup.missionPassPurchaseCompleteAnimPair = Pair(faces[0]);
        popup.boostPassPurchaseCompleteAnimPair = Pair(faces[1]);
        popup.superPass20PurchaseCompleteAnimPair = Pair(faces[2]);
        bundle.Add(popup);

        // The faces are laid on the same spot, and Only in the clips decides which is seen. The
        // box's name is the key from which the clip names are built.
        RectTransform Face(Pass pass)
        {
            RectTransform face = content.Box($"{pass.Type}");
            face.Picture(Art.RoundButton(pass.Tone, "", 260), 260, 260).At(0, 120).Icon(pass.Icon, 180).At(0, 8).Swaying();
            face.Title(pass.Name, 84).At(0, -66);
            return face;
        }

        // Finds the clips by the names given above; the two must change together. Each pair gets
        // sounds of its own.
        MissionPassPurchaseCompleteAnimPair Pair(Component face) => new()
        {
            openAnimation = animator.Playing(face.Name),
            openSound = popup.Sound(Sounds.LevelUp),
            closeAnimation = animator.Playing($"Close {face.Name}"),
            closeSound = popup.Sound(Sounds.PopupClose),
        };
    });

    public static readonly ContentBundle Levels = new("popup_missionpass_reachlevel", bundle =>
    {
        MissionPassReachLevelPopup popup = Template.Ui<MissionPassReachLevelPopup>();
        HorizontalLayout row = popup.Stage("BUY LEVELS", Scenery.Palace, 940, 500).Row(24).At(0, -18);
        // The passes serve here only for their colours: each gives one level item its panel. The
        // levels and prices come from the items' own texts.
        foreach (Pass look in new[] { mission, boost, super })
        {
            MissionPassReachLevelItem item = row.Child<MissionPassReachLevelItem>("level").Sized(260, 360);
            item.Picture(Art.Panel(look.Tone), 260, 360);
            item.Rays(MissionParts.Warm, 250).At(0, 10);
            item.Label("JUMP TO LEVEL", 28).At(0, 138);
            // The chain ends in the label, so that is what levelText holds. The label is a child
            // of the medal and breathes with it.
            item.levelText = item.Picture(Art.RoundButton(Tone.Gold, "", 170), 170, 170).At(0, 14).Breathing().Label("100", 70).At(0, 6);
            item.priceText = item.Button("$ 9.99", Tone.Green, 210).At(0, -124).Click(item.BuyClick).Caption();
            popup.buyLevelItems.Add(item);
        }
        bundle.Add(popup);
    });

    public static readonly ContentBundle Includes = new("popup_missionpassincludes", bundle =>
    {
        MissionPassIncludesPopup popup = Template.Ui<MissionPassIncludesPopup>();
        Image window = popup.Stage("", Scenery.Palace, 1060, 580);
        // Choice makes one ribbon for each key, and the keys are the product types as text. The
        // lambda finds the pass with the same text, and First throws if there is none, so a new
        // key needs its pass in the list as well. The mission pass gives IN THE MISSION PASS.
        popup.titleVisibleToggle = window.Choice(
            [$"{mission.Type}", $"{boost.Type}", $"{super.Type}"],
            (box, type) => box.Ribbon($"IN THE {new[] { mission, boost, super }.First(pass => $"{pass.Type}" == type).Name}", 640)).Sized(0, 0).At(0, 290);
        popup.rewardItemRoot = window.RewardShelf(980, 470);
        popup.rewardItemRef = window.RewardItem(92, 116, opens: false, Tone.Purple).Hidden();
        bundle.Add(popup);
    });

    /// <summary>
    /// Builds one card for a pass. The name ending lets two cards of the same product type have
    /// different names in the row.
    /// </summary>
    static MissionPassPurchaseItem Card(Component row, Pass pass, string nameEnding = "")
    {
        MissionPassPurchaseItem item = row.Child<MissionPassPurchaseItem>($"{pass.Type}{nameEnding}").Sized(320, 490);
        item.productType = pass.Type;
        // Both fields get the pass's one worth, so the item finds the same number whichever of
        // them it reads.
        item.worthInMultiple = item.worthInSingle = pass.Worth;
        RectTransform card = item.Box("card");
        card.Picture(Art.Panel(pass.Tone), 320, 490);
        card.Rays(MissionParts.Warm, 260).At(0, 106);
        card.Icon(pass.Icon, 130).At(0, 106).Floating(5);
        card.Title(pass.Name, 38).At(0, 206);
        card.Glass(292, 112).At(0, -24).Centred(pass.Words, 276, 100, 22);
        card.Label("WORTH", 22).At(-46, -108);
        item.worthText = card.Number("$1000", 32).Left().At(0, -108);
        card.RoundButton("info", Tone.Blue, 50).At(-122, 140).Click(item.InfoClick);
        // Left empty here; the item fills it through AddExtraBenefits while the card is opening.
        item.extraBenefitsContainer = card.Box("benefits", 76, 96).At(112, 106).Scaled(0.85f);

        item.buyButton = card.Button("$ 15.99", Tone.Green, 270).At(0, -186).Click(item.BuyClick);
        item.priceText = item.buyButton.Caption();
        // The sale box is a child of the buy button, and its plate covers the normal caption.
        // Turning saleView on therefore replaces the plain price with the struck one and the sale
        // price, and a click still belongs to the same button.
        RectTransform sale = item.buyButton.Box("sale");
        item.saleView = sale.SceneObject;
        sale.Picture(Art.Button(Tone.Green), 270, 76);
        item.struckPriceText = sale.Struck("$ 15.99", 24, 88).At(-72, 3);
        item.saleText = sale.Label("$ 15.99", 40).At(46, 4);
        // The call at 0.2 seconds comes soon after the card starts to pop in at 0.1, so the
        // benefits arrive with it.
        item.beginningAnim = item.Animate(new Clip("Begin", 0.6f).PopsIn(card, 0.1f).Call(0.2f, item.AddExtraBenefits));
        return item;
    }

    /// <summary>
    /// Being a record, it allows the copy with other Words that the fourth card uses, while the
    /// shared super pass stays unchanged.
    /// </summary>
    sealed record Pass(MissionPassProductType Type, string Name, string Icon, Tone Tone, int Worth, string Words);
}
