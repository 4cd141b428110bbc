/*
 * Strikes a tree from three sides while its middle part is tilted, then checks that the crown
 * stands upright and faces as before. Errors of single strikes would add up in the crown's
 * rotation.
 */
using Content.Moments;

namespace Content.Tests.Moments;

public sealed class TreeFelledTests
{
    [Fact]
    public void A_tree_stands_as_it_stood_however_often_it_is_struck_while_it_bends()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        var crown = new SceneObject("Crown") { Transform = { LocalEulerAngles = new Vector3(0, 70, 0) } };
        var bending = new SceneObject("Bending") { Children = { crown } };
        var tree = loop.Stage.Active.Add(new SceneObject("Tree") { Children = { bending } });
        var before = crown.Transform.Forward;

        foreach (var striker in new Vector3[] { new(1, 0, 0), new(-1, 0, 0.4f), new(0.3f, 0, -1) })
        {
            bending.Transform.LocalEulerAngles = new Vector3(15, 0, 0);
            TreeFelled.Bend(tree, crown, striker);
        }

        // With the parent upright again, a tilt that remains can come only from the crown itself.
        bending.Transform.LocalEulerAngles = default;
        Assert.Equal(1, crown.Transform.Up.Y, 1e-4f);
        Assert.Equal(1, Vector3.Dot(before, crown.Transform.Forward), 1e-4f);
    }
}
