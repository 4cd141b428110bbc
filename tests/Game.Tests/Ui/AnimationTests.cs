/*
 * Starts a punch animation three times, each before the last has ended. A punch that took the
 * current scale as its resting size would leave the box distorted.
 */
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class AnimationTests
{
    [Fact]
    public void A_value_that_changes_during_its_animation_returns_to_its_size()
    {
        using var stage = new ScreenStage();
        var box = new Box().Sized(100, 100);
        stage.Canvas.With(box);

        for (var i = 0; i < 3; i++)
        {
            box.Transform.DoPunchScaleAnimation();
            stage.Loop.RunVirtual(0.05);
            Assert.NotEqual(Vector3.One, box.Transform.LocalScale);
        }

        stage.Loop.RunVirtual(1);
        Assert.Equal(Vector3.One, box.Transform.LocalScale);
    }
}
