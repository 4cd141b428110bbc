using Game.Ui;

namespace Game.Tests.Ui;

public sealed class AnimationTests
{
    [Fact]
    public void A_value_that_changes_quickly_keeps_its_size()
    {
        using var stage = new ScreenStage();
        var value = new Box().Sized(100, 100);
        stage.Canvas.With(value);
        for (var i = 0; i < 3; i++)
        {
            value.Transform.DoPunchScaleAnimation();
            stage.Loop.RunVirtual(0.05);
            Assert.NotEqual(Vector3.One, value.Transform.LocalScale);
        }

        stage.Loop.RunVirtual(1);
        Assert.Equal(Vector3.One, value.Transform.LocalScale);
    }
}
