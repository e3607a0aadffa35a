namespace Keltro.Lobby;

using SlotGame.Popup;

/// <summary>The aquarium: one of the player's seas with its menus.</summary>
public class OceanScene : BaseLobbyScene
{
    public OceanManager oceanManager;

    public void SetupOceanManager() => oceanManager.Initialize();

    public override bool CanBack() => PopupSystem.Instance.Count == 0 && oceanManager.CanBack();

    protected override void Start()
    {
        base.Start();
        SetupOceanManager();
    }
}
