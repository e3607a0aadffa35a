namespace Keltro.Popup;

/// <summary>A message that the back key takes away without confirming it.</summary>
public class InstantClosablePopup : InstantMessagePopup
{
    public override void GoBack() => Close();
}
