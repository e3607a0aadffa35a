namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>Two buttons that lead through pages. At an end there is nothing to press.</summary>
public class ButtonNavigation : Component
{
    public Button leftButton;
    public Button rightButton;

    int maxCount;
    int currentIndex;
    Action<int>? onIndexChanged;

    /// <param name="onIndexChanged">Told the page after every press, even if it is still the same.</param>
    public void Setup(int maxCount, int currentIndex, Action<int>? onIndexChanged)
    {
        (this.maxCount, this.currentIndex, this.onIndexChanged) = (maxCount, currentIndex, onIndexChanged);
        UpdateButtons();
    }

    protected override void Start()
    {
        leftButton.clicked.Add(GoLeft);
        rightButton.clicked.Add(GoRight);
    }

    protected override void OnDestroy()
    {
        leftButton.clicked.Remove(GoLeft);
        rightButton.clicked.Remove(GoRight);
    }

    void GoLeft() => Go(currentIndex > 0 ? currentIndex - 1 : currentIndex);

    void GoRight() => Go(currentIndex < maxCount - 1 ? currentIndex + 1 : currentIndex);

    void Go(int index)
    {
        currentIndex = index;
        onIndexChanged?.Invoke(index);
        UpdateButtons();
    }

    void UpdateButtons()
    {
        leftButton.SceneObject.SetActive(currentIndex > 0);
        rightButton.SceneObject.SetActive(currentIndex < maxCount - 1);
    }
}
