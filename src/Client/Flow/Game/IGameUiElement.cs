namespace Keltro.Game;

using Keltro.UI;

/// <summary>A widget beside the machine that comes and goes with the others.</summary>
public interface IGameUiElement
{
    void Initialize(GameUI gameUI, TopUI topUI);

    void Show(bool animation);

    void Hide(bool animation);
}
