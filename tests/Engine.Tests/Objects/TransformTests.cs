namespace Engine.Tests;

/// <summary>Tests where objects are, how they are turned, and what their parents change about that.</summary>
public class TransformTests : GameTest
{
    private readonly Transform _parent = new GameObject("parent").Transform;
    private readonly Transform _child = new GameObject("child").Transform;

    [Theory]
    [InlineData(2, 3, 1, 40)]
    [InlineData(-1, 1, 0, 0)]
    [InlineData(0.5f, -2, 0, 200)]
    public void Points_convert_both_ways_and_parenting_keeps_the_place(float scaleX, float scaleY, float scaleZ, float angle)
    {
        _parent.Position = new Vector3(5, 1, 0);
        _parent.LocalScale = new Vector3(scaleX, scaleY, scaleZ);
        _parent.Angle = angle;
        _child.Position = new Vector3(-2, 4, 0);
        _child.Angle = 30;

        _child.SetParent(_parent);

        AssertNear(new Vector3(-2, 4, 0), _child.Position);
        AssertNear(Vector2.One, _child.WorldScale.XY());
        Assert.Equal(30, _child.Angle, 0.01f);
        AssertNear(new Vector2(7, -3), _child.ToWorld(_child.ToLocal(new Vector2(7, -3))));
    }

    [Fact]
    public void A_child_keeps_its_place_while_its_parent_has_no_size()
    {
        _child.SetParent(_parent);
        _child.LocalPosition = new Vector3(1, 2, 3);
        _parent.LocalScale = Vector3.Zero;
        _child.Position = new Vector3(9, 9, 9); // has no effect, as every child is where the parent is
        _parent.LocalScale = Vector3.One;

        Assert.Equal(new Vector3(1, 2, 3), _child.Position);
    }

    [Fact]
    public void Moving_far_away_and_back_ends_where_it_began()
    {
        _child.Position = new Vector3(0.123456f, 1.234567f, 0);
        _child.Move(new Vector3(0, -9999, 0));
        _child.Move(new Vector3(0, 9999, 0));

        Assert.Equal(new Vector3(0.123456f, 1.234567f, 0), _child.Position);
    }

    [Theory]
    [InlineData(-90, 270)]
    [InlineData(720, 0)]
    [InlineData(-0.00001f, 0)]
    [InlineData(180, 180)]
    public void An_angle_reads_from_0_up_to_360_and_keeps_the_other_two(float written, float read)
    {
        _child.EulerAngles = new Vector3(5, 30, 10);
        _child.Angle = written;

        AssertNear(new Vector3(5, 30, read), _child.EulerAngles, 0.001f);
    }

    [Fact]
    public void Positive_angles_turn_counter_clockwise()
    {
        _child.SetParent(_parent);
        _child.LocalX = 1;
        _parent.Angle = 90;

        AssertNear(Vector3.UnitY, _child.Position);
        AssertNear(-Vector3.UnitX, _child.Up);
    }

    [Fact]
    public void Nothing_becomes_its_own_ancestor()
    {
        _child.SetParent(_parent);
        _parent.SetParent(_child);

        Assert.Null(_parent.Parent);
        ExpectError("cannot go below");
    }
}
