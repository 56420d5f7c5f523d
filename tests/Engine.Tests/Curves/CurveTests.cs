namespace Engine.Tests;

/// <summary>Tests what changes a number or a colour over time: curves, eases and gradients.</summary>
public class CurveTests
{
    [Theory]
    [InlineData(CurveWrap.Default, 3.5f, 20f)]
    [InlineData(CurveWrap.ClampForever, 0f, 10f)]
    [InlineData(CurveWrap.Loop, 3.5f, 12.5f)]
    [InlineData(CurveWrap.Loop, 0.5f, 17.5f)]
    [InlineData(CurveWrap.PingPong, 3.5f, 17.5f)]
    [InlineData(CurveWrap.PingPong, 0.5f, 12.5f)]
    public void Outside_its_keys_a_curve_follows_its_wrap_mode(CurveWrap wrap, float time, float expected)
    {
        AnimationCurve curve = AnimationCurve.Linear(startTime: 1, startValue: 10, endTime: 3, endValue: 20);
        curve.PreWrap = wrap;
        curve.PostWrap = wrap;

        Assert.Equal(expected, curve.Evaluate(time), 1e-4f);
    }

    [Fact]
    public void Tangents_and_weights_shape_the_way_between_keys()
    {
        Assert.Equal(0.15625f, AnimationCurve.EaseInOut().Evaluate(0.25f), 1e-5f); // 3t² - 2t³

        // A key with an infinite tangent keeps its value until the next key.
        var step = new AnimationCurve(new(0, 0, 0, float.PositiveInfinity), new(1, 1));
        Assert.Equal(0f, step.Evaluate(0.99f));

        // With handles at (0.8, 0) and (0.8, 1), the middle of the Bézier lies at (0.725, 0.5).
        var weighted = new AnimationCurve(new(0, 0, 0, 0, 0, 0.8f), new(1, 1, 0, 0, 0.2f, 0));
        Assert.Equal(0.5f, weighted.Evaluate(0.725f), 1e-4f);
    }

    [Fact]
    public void Edited_keys_stay_in_order_of_time()
    {
        var curve = new AnimationCurve(new(2, 20), new(0, 0));

        // AddKey and MoveKey return the new index of the key.
        Assert.Equal(1, curve.AddKey(new(1, 5)));
        Assert.Equal(1, curve.AddKey(new(1, 10))); // replaces the key at the same time
        Assert.Equal(2, curve.MoveKey(0, new(3, 30)));
        curve.RemoveKey(1);

        Assert.Equal([10f, 30f], curve.Keys.Select(key => key.Value));

        Assert.Equal(0f, new AnimationCurve().Evaluate(1));
    }

    [Fact]
    public void A_curve_through_points_never_overshoots_them()
    {
        AnimationCurve curve = AnimationCurve.Through((0, 0), (0.1f, 0.95f), (0.8f, 1), (1, 0));

        Assert.Equal(0.95f, curve.Evaluate(0.1f));
        for (float time = 0; time < 1; time += 0.01f) Assert.InRange(curve.Evaluate(time), 0f, 1f);
    }

    // Each row is a point of the ease that is easy to work out: after a share of the time, it has come that far.
    [Theory]
    [InlineData(Ease.Default, 0.5f, 0.75f)]
    [InlineData(Ease.Linear, 0.3f, 0.3f)]
    [InlineData(Ease.InSine, 2f / 3f, 0.5f)]
    [InlineData(Ease.InOutCubic, 0.75f, 0.9375f)]
    [InlineData(Ease.OutBack, 0.58f, 1.1f)]
    [InlineData(Ease.OutElastic, 0.15f, 1.3536f)]
    [InlineData(Ease.OutBounce, 1.5f / 2.75f, 0.75f)]
    [InlineData(Ease.InFlash, 2f / 3f, 0f)]
    public void Eases_pass_their_landmarks(Ease ease, float time, float expected) =>
        Assert.Equal(expected, ease.Evaluate(time), 1e-3f);

    [Fact]
    public void No_ease_jumps_anywhere_between_its_ends()
    {
        const int STEPS = 10_000;
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            float widest = Enumerable.Range(0, STEPS)
                .Max(i => MathF.Abs(ease.Evaluate((i + 1f) / STEPS, amplitude: 2) - ease.Evaluate((float)i / STEPS, amplitude: 2)));
            Assert.True(widest < 0.02f, $"{ease} jumps by {widest}.");
        }
    }

    [Fact]
    public void A_gradient_takes_colour_and_alpha_keys_in_any_order()
    {
        // Red until the middle, and then towards blue. The alpha is 0.5 at the start, 1 in the middle and 0 at the end.
        var gradient = new Gradient([new(Color.Blue, 1), new(Color.Red, 0.5f)], [new(0, 1), new(0.5f, 0), new(1, 0.5f)]);

        Assert.Equal(new Color(1, 0, 0, 0.5f), gradient.Evaluate(-1));
        Assert.Equal(new Color(1, 0, 0, 0.75f), gradient.Evaluate(0.25f));
        Assert.Equal(new Color(0.5f, 0, 0.5f, 0.5f), gradient.Evaluate(0.75f));
        Assert.Equal(new Color(0, 0, 1, 0), gradient.Evaluate(2));
        Assert.Equal(Color.White, new Gradient().Evaluate(0.5f));
    }
}
