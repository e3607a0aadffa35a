/*
 * Shifts the picture's texture coordinates each frame by a smoothed copy of the list's velocity,
 * from enabling until disabling.
 */
namespace SlotGame.Machine.S1049;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Lets the skyline drift after the street.</summary>
public sealed class BonusMapScroll1049 : Component
{
    const float ShareOfPicture = -0.001f;

    public TextureImage image;
    public Sprite picture;
    public ListView listView;
    public float speed = 1;
    public float accRate = 0.005f;

    protected override void Awake() => image.SetTexture(picture.Texture);

    protected override void OnEnable() => StartRoutine(UpdateScroll());

    protected override void OnDisable() => StopAllRoutines();

    IEnumerator UpdateScroll()
    {
        float offsetX = 0, tempX = 0;
        while (true)
        {
            yield return Wait.EndOfFrame;
            // Closes 0.5% of the gap per frame: at a steady velocity of 100 it goes 0, 0.5,
            // 0.9975, so the drift starts and stops softly.
            offsetX += (listView.Velocity - offsetX) * accRate;
            tempX += offsetX * speed * ShareOfPicture;
            image.Uv = image.Uv with { Min = new(tempX, 0) };
        }
    }
}
