/*
 * Swaps the texture of the mesh renderer on the same object at a fixed pace. Start checks that
 * there is a renderer and at least one texture, which the endless routine relies on.
 */
using System.Collections;
using Pelmora.Engine;

/// <summary>Moves the pattern of a light, such as ripples on the ground. The light is a mesh that draws the pattern.</summary>
public sealed class AnimateCookieTexture : Component
{
    public Texture[] textures = [];
    public float fps = 15;
    public AnimMode animMode;
    MeshRenderer? ownLight;
    int textureIndex;

    public enum AnimMode
    {
        forwards = 0,
        backwards = 1,
        random = 2,
    }

    protected override void Start()
    {
        ownLight = GetComponent<MeshRenderer>();
        if (ownLight is null || textures.Length == 0)
            Enabled = false;
        else
            StartRoutine(nameof(switchCookie));
    }

    IEnumerator switchCookie()
    {
        // Worked out once, about 0.067 seconds at 15 fps, so a later change of fps has no effect
        // on a running routine.
        Wait pause = Wait.Seconds(1 / fps);
        while (true)
        {
            ownLight!.texture = textures[textureIndex];
            yield return pause;
            // Both directions wrap around: with 4 textures, backwards goes from 0 to (0 + 3) % 4 =
            // 3.
            textureIndex = animMode switch
            {
                AnimMode.forwards => (textureIndex + 1) % textures.Length,
                AnimMode.backwards => (textureIndex + textures.Length - 1) % textures.Length,
                _ => Chance.Range(0, textures.Length),
            };
        }
    }
}
