/*
 * Finds the balloons in the tutorial templates by their "beak" image and asserts that the first
 * image inside each has the balloon's size, with no offset and no turn.
 */
namespace Pelmora.Content.Tests;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What the captain says can be read.</summary>
public sealed class LessonTests
{
    [Fact]
    public void Words_lie_on_their_balloon()
    {
        RectTransform[] balloons =
        [
            .. from template in ContentCheck.TemplatesOf(Tutorials.Bundle)
               from image in template.GetComponentsInChildren<Image>(true)
               where image.SceneObject.Name == "beak"
               select (RectTransform)image.Transform.Parent!,
        ];
        // Assert.All passes on an empty list, so without this a renamed beak would go unnoticed.
        Assert.NotEmpty(balloons);
        Assert.All(balloons, balloon =>
        {
            RectTransform ground = balloon.GetComponentsInChildren<Image>(true)[0].RectTransform;
            Assert.Equal((balloon.Size, Vector2.Zero, Vector3.Zero), (ground.Size, ground.AnchoredPosition, ground.LocalEuler));
        });
    }
}
