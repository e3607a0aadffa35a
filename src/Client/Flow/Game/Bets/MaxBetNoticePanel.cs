namespace Keltro.Game;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>Tells at the max-bet button how high the highest bet is. Somebody else takes it away.</summary>
public class MaxBetNoticePanel : Component
{
    public SceneObject root;
    public Vector2 rootOffset;
    public Text coinText;

    /// <summary>"{0}" stands for the amount.</summary>
    public string textFormat = "{0}";

    BottomUI? bottomUI;

    public void Show() => Show(0);

    public void Show(long coins)
    {
        Hide();
        coinText.Content = StringUtils.Format(textFormat, coins.ToComma());
        root.SetActive(true);
        bottomUI = bottomUI.OrNull() ?? SceneObject.FindFirst<BottomUI>();
        if (bottomUI is not null)
            this.PlaceAt(root.Transform, bottomUI.GetMaxBetButtonPosition(), rootOffset);
    }

    public void Hide() => root.SetActive(false);

    protected override void Awake() => Hide();
}
