namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>A sea's happiness as up to three stars, and a bar for the way to the next.</summary>
public class SeaHappinessView : Component
{
    public SceneObject star1, star2, star3;
    public Slider progressBar;

    int happiness, fullHappiness;

    public void Setup(int happiness, int fullHappiness)
    {
        SceneObject.SetActive(true);
        this.happiness = happiness;
        this.fullHappiness = fullHappiness;
        UpdateProgress();
    }

    public void UpdateProgress()
    {
        float stars = fullHappiness == 0 ? 0 : (float)happiness / fullHappiness;
        star1.SetActive(stars >= 1);
        star2.SetActive(stars >= 2);
        star3.SetActive(stars >= 3);
        progressBar.Value = stars % 1;
    }

    public void UpdateHappiness(int change)
    {
        happiness += change;
        UpdateProgress();
    }
}
