/*
 * Ties the pass's display to the shared icon behaviour, handing updates and unlocking on to it.
 */
namespace Keltro.UI;

using System.Collections;
using Keltro.Scene;

/// <summary>The icon of the season's pass.</summary>
public class MissionPassIcon : BaseMissionIcon
{
    public MissionPassDisplay display;

    public override MissionIconType Type => MissionIconType.MissionPass;

    public override BaseMissionDisplay Display => display;

    public override void Click()
    {
        // Only the log entry depends on the scene; the click itself is handled by the base either
        // way.
        if (!SceneSystem.IsGameSceneInActive)
            KeltroGameLog.Quenlo.ButtonLobbyMenu(MissionPassDisplay.MissionPassButton);
        base.Click();
    }

    public override void UpdateInfo(bool isProgressive) => display.Show(isProgressive);

    public override IEnumerator UnlockRoutine() => display.UnlockRoutine();
}
