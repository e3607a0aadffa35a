namespace Keltro.Popup;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Stands in for the dialog of a service: the player picks one of the made-up people.</summary>
public sealed class TestProfilePopup : StandInPopup
{
    public Text title;
    public TestProfileCard cardRef;

    Action<TestProfileData>? onChosen;

    public void Open(string heading, TestProfileData[] profiles, Action<TestProfileData> onChosen)
    {
        this.onChosen = onChosen;
        title.Content = heading;
        foreach (TestProfileData profile in profiles)
        {
            TestProfileCard card = cardRef.SceneObject.Copy(cardRef.Transform.Parent).GetComponent<TestProfileCard>()!;
            card.SceneObject.SetActive(true);
            card.Show(profile);
            card.button.clicked.Add(() => Choose(profile));
        }
    }

    /// <summary>What is pressed while the popup closes doesn't count.</summary>
    public override void Close()
    {
        onChosen = null;
        base.Close();
    }

    void Choose(TestProfileData profile)
    {
        onChosen?.Invoke(profile);
        Close();
    }
}
