namespace Engine.Tests;

/// <summary>Tests what tweens can change: positions, angles, sizes, colours and volumes. Most tweens here last a second.</summary>
public class TweenKindTests : GameTest
{
    private readonly Transform _thing = new GameObject("Thing").Transform;

    [Fact]
    public void Tweens_of_single_axes_run_side_by_side()
    {
        _thing.LocalScale = new Vector3(1, 1, 0);
        _thing.TweenLocalX(2, 1);
        _thing.TweenY(3, 0.5f);
        _thing.TweenScaleX(-1, 1);
        _thing.TweenScaleY(4, 0.5f);
        WaitSeconds(1);
        Assert.Equal((new Vector3(2, 3, 0), new Vector3(-1, 4, 0)), (_thing.Position, _thing.LocalScale));
    }

    [Theory]
    [InlineData(RotateMode.Shortest, 350, 10, 350)]
    [InlineData(RotateMode.FullWay, 350, 190, 350)]
    [InlineData(RotateMode.FullWay, 450, 240, 90)]
    [InlineData(RotateMode.AddedAboutWorldAxes, -400, 190, 350)]
    [InlineData(RotateMode.AddedAboutLocalAxes, 400, 230, 70)]
    public void A_rotation_from_30_degrees_takes_the_way_of_its_mode(RotateMode mode, float angle, float halfWay, float end)
    {
        _thing.Angle = 30;
        _thing.TweenRotation(angle, 1, mode: mode).Eased(Ease.Linear);

        WaitSeconds(0.5f);
        Assert.Equal(halfWay, _thing.Angle, 0.01f);
        WaitSeconds(0.5f);
        Assert.Equal(end, _thing.Angle, 0.01f);
    }

    [Theory]
    [InlineData(RotateMode.AddedAboutWorldAxes, -1)]
    [InlineData(RotateMode.AddedAboutLocalAxes, 1)]
    public void Seen_from_behind_the_own_axis_turns_the_other_way(RotateMode mode, float upPointsTo)
    {
        _thing.SetParent(new GameObject("Flipped") { Transform = { EulerAngles = new(0, 180, 0) } }.Transform, keepWorld: false);
        _thing.TweenLocalRotation(90, 1, mode: mode);
        WaitSeconds(1);
        AssertNear(new Vector3(upPointsTo, 0, 0), _thing.Up);
    }

    [Fact]
    public void Tweens_of_components_outlive_the_killing_of_the_transform_s()
    {
        SpriteRenderer sprite = _thing.GameObject.AddComponent<SpriteRenderer>();
        AudioSource source = _thing.GameObject.AddComponent<AudioSource>();
        sprite.TweenColor(Color.Red, 1);
        sprite.TweenAlpha(0.5f, 1);
        sprite.TweenSize(new Vector2(2, 3), 1);
        source.TweenVolume(0.25f, 1);

        _thing.KillTweens(); // only those of the transform
        WaitSeconds(1);
        Assert.Equal((Color.Red.WithAlpha(0.5f), new Vector2(2, 3), 0.25f), (sprite.Color, sprite.Size, source.Volume));
    }

    [Fact]
    public void A_rectangle_slides_by_its_anchors_and_pivot()
    {
        RectTransform panel = new GameObject("Panel").AddComponent<RectTransform>();
        panel.TweenAnchorMin(Vector2.Zero, 1);
        panel.TweenAnchorMax(Vector2.One, 1);
        panel.TweenPivot(Vector2.UnitX, 1);
        panel.TweenAnchoredY(30, 1);
        WaitSeconds(1);
        Assert.Equal(
            [Vector2.Zero, Vector2.One, Vector2.UnitX, new Vector2(0, 30)],
            [panel.AnchorMin, panel.AnchorMax, panel.Pivot, panel.AnchoredPosition]);
    }

    [Fact]
    public void A_jump_hops_so_often_and_lands_exactly()
    {
        _thing.TweenLocalJump(new Vector3(1, 0, 0), height: 0.2f, hops: 2, seconds: 0.4f);
        foreach (float height in new float[] { 0.2f, 0, 0.2f, 0 }) // after each tenth of a second
        {
            WaitSeconds(0.1f);
            Assert.Equal(height, _thing.Y, 1e-4f);
        }
        Assert.Equal(new Vector3(1, 0, 0), _thing.Position);
    }

    [Theory]
    [InlineData(10, 90f)]
    [InlineData(0, 0f)]
    public void Punches_and_shakes_move_and_end_on_the_pose_they_found_also_in_the_middle_of_another(int vibrato, float randomness)
    {
        _thing.LocalPosition = new(0.1f, 0.2f, 0);
        _thing.LocalScale = new(-1, 1, 0);
        _thing.Angle = 33;
        Func<Tween>[] wobbles =
        [
            () => _thing.PunchPosition(Vector3.UnitY, 1, vibrato),
            () => _thing.PunchScale(Vector3.UnitX, 1, vibrato),
            () => _thing.PunchRotation(Vector3.UnitZ * 20, 1, vibrato),
            () => _thing.ShakePosition(Vector3.UnitX, 1, vibrato, randomness),
            () => _thing.ShakeScale(0.5f, 1, vibrato, randomness, fadesOut: false),
            () => _thing.ShakeRotation(20, 1, vibrato, randomness),
        ];
        Matrix4x4 pose = _thing.LocalToWorld;
        foreach (Func<Tween> wobble in wobbles)
        {
            wobble();
            WaitSeconds(0.1f);
            Assert.NotEqual(pose, _thing.LocalToWorld);

            wobble(); // while the first one still goes on
            WaitSeconds(1);
            Assert.Equal(pose, _thing.LocalToWorld);
        }
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.5f)]
    public void A_punch_swings_back_as_far_as_its_elasticity_lets_it(float elasticity)
    {
        var places = new List<float>();
        _thing.PunchPosition(Vector3.UnitX, 0.5f, elasticity: elasticity).WhenStepped(() => places.Add(_thing.X));
        WaitSeconds(0.5f);

        Assert.Equal(1, places.Max(), 1e-3f);
        Assert.Equal(-0.75f * elasticity, places.Min(), 1e-3f);
    }
}
