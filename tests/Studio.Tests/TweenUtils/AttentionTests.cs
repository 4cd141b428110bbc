/*
 * Follows a mark through showing, pulsing and hiding, by running virtual time and reading the
 * alpha of its group and the scale of the star inside it. The star starts at scale 2, which
 * differs from the values at both ends of the curve, so a lost original size would be noticed.
 */
using TweenUtils;

namespace Studio.Tests.TweenUtils;

public sealed class AttentionTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_mark_fades_in_once_pulses_and_fades_out_at_its_own_size()
    {
        var group = new FadeGroup();
        var star = new SceneObject("star") { Transform = { LocalScale = new(2) } };
        var mark = new FadeInFadeOutTween
        {
            CanvasGroup = group,
            AnimatedTransform = star.Transform,
            FadeInDuration = 0.5f,
            FadeOutDuration = 0.5f,
            Duration = 1,
            ScaleCurve = new Curve { { 0, 1 }, { 0.5f, 3 }, { 1, 1 } },
        };
        _loop.Stage.Add(new SceneObject("mark") { Components = { group, mark }, Children = { star } });

        mark.Show();
        Assert.Equal(0, group.Alpha);

        _loop.RunVirtual(0.5);
        Assert.Equal(1, group.Alpha);
        Assert.Equal(new Vector3(2), star.Transform.LocalScale);

        _loop.RunVirtual(20.3);
        // The curve replaces the scale instead of multiplying it: its peak gives 3, not 6, and Z
        // becomes 1.
        Assert.Equal(3, star.Transform.LocalScale.X, 1);
        Assert.Equal(1, star.Transform.LocalScale.Z);

        mark.Hide();
        // The original scale is back as soon as Hide returns, before the fade has run.
        Assert.Equal(new Vector3(2), star.Transform.LocalScale);

        _loop.RunVirtual(0.6);
        Assert.Equal(0, group.Alpha);
        Assert.Equal(new Vector3(2), star.Transform.LocalScale);
    }
}
