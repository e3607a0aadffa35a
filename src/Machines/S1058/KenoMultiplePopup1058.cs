namespace SlotGame.Machine.S1058;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Carries the multiplier from the board to the win on the bar.</summary>
[Plays(Calls = [nameof(Close)])]
public sealed class KenoMultiplePopup1058 : KenoMultiplePopup
{
    const int MUL_START_INDEX = Sheet1058.LowestMultiplier;

    /// <summary>What flies.</summary>
    public RectTransform rectTransform;

    /// <summary>A face for each multiplier.</summary>
    public SceneObject[] mul = [];

    public SoundPlayer multiTrailSound;
    public CurveMovement curve;

    /// <summary>It has arrived.</summary>
    public bool IsCloseStart { get; private set; }

    public void Initialize(long multiple, Vector3 startPos, Vector3 endPos)
    {
        rectTransform.Position = startPos with { Z = rectTransform.Position.Z };
        mul.ShowOnly(multiple - MUL_START_INDEX);
        SceneObject.SetActive(true);
        multiTrailSound.Play();
        IsCloseStart = false;
        curve.Move(endPos, OnCloseStart);
    }

    public void OnCloseStart() => IsCloseStart = true;
}
