namespace Keltro;

using Pelmora.Engine;

/// <summary>Shows developers how far the reset is.</summary>
public class VipResetTimeViewer : Component
{
    public Text timeText;

    public void UpdateTimeText(string text) => timeText.Content = text;
}
