using Content;
using Content.Puzzles;

namespace Play;

/// <summary>
/// A large bow with a pouch for soft toys. A finger pulls its handle down, and as soon as it lets go, the bow shoots what is in the pouch.
/// Beside it, a monkey catches with its head what falls there.
/// </summary>
public class SoftBowTests() : PropTest(FurnishRoom)
{
    private const string BALL = "soft-woolball"; // in the pouch at first
    private const string MALLOW = "soft-mallow"; // on the floor at first

    private static readonly Vector2 _fullPull = new(0, -0.9f); // units from where the handle is at rest

    private static Socket Pouch => Part<Socket>("Pouch/Place");

    private static Clickable Handle => Part<Clickable>("Bow/Handle");

    private static void FurnishRoom(Stage room)
    {
        room.AddSoftBow(900, 650).AddSoftThing(Pictures.PuzzleIsland.SoftWoolball);
        room.AddCatchingMonkey(300, 640);
        room.AddSoftThing(Pictures.PuzzleIsland.SoftMallow, 600, 700);
    }

    [Fact]
    public void The_further_it_is_pulled_the_higher_it_shoots_and_all_it_shot_can_be_taken_again()
    {
        float heightOfWeakShot = ShootBall(new Vector2(0, -0.2f));
        float heightOfFullShot = ShootBall(_fullPull);
        Assert.True(heightOfFullShot > heightOfWeakShot + 1, $"{heightOfWeakShot} and {heightOfFullShot}");

        // A ball that flies over the right end of the room comes back, and falls like any other toy.
        ShootBall(_fullPull + new Vector2(-1.2f, 0));
        Assert.InRange(Toy(BALL).Transform.X, 0, Board.Units(Board.VIEW_WIDTH));
        Assert.Equal(Toy(BALL).gravityScale, Toy(BALL).GetRigidbody().GravityScale);

        // The handle of an empty bow springs back.
        Press(Handle).MoveTo(Handle.Transform.PositionXY + new Vector2(0.5f, -0.6f)).Rest(3).Up();
        Assert.Equal(Vector2.Zero, Handle.Transform.LocalXY);

        // What vanishes from the pouch, as toys of other places do after a while, comes back and can be taken.
        Draggable mallow = Toy(MALLOW);
        Carry(mallow, Pouch);
        mallow.DestroyMe();
        WaitSeconds(32);
        Press(mallow).Up();
    }

    [Fact]
    public void What_is_put_into_the_full_pouch_is_shot_in_place_of_what_was_there()
    {
        Carry(Toy(MALLOW), Pouch);
        WaitSeconds(1);
        float ballY = Toy(BALL).Transform.Y;

        Pull(_fullPull).Up();
        Tick(10);

        Assert.True(Toy(MALLOW).Transform.Y > Handle.Transform.Y + 1);
        Assert.Equal(ballY, Toy(BALL).Transform.Y, 0.01f);
    }

    [Fact]
    public void Left_in_mid_shot_it_lands()
    {
        Finger finger = Pull(_fullPull);
        Tick(3);
        LeaveAndComeBack();
        finger.Up();
        WaitSeconds(3);

        // The ball is out of the pouch, and can be put back.
        Assert.Equal(0, Pouch.Count);
        Carry(Toy(BALL), Pouch);
        Assert.Equal(1, Pouch.Count);
    }

    [Fact]
    public void What_has_left_the_pouch_by_itself_is_not_shot()
    {
        Draggable mallow = Toy(MALLOW);
        Carry(mallow, Pouch);
        mallow.DestroyMe();
        WaitSeconds(32); // until it is back on the floor
        float restingY = mallow.Transform.Y;

        Pull(_fullPull).Up();
        Tick(10);
        Assert.Equal(restingY, mallow.Transform.Y, 0.01f);
    }

    [Fact]
    public void The_monkey_catches_what_lands_on_its_head()
    {
        Carry(Toy(MALLOW), 300, 150); // above the monkey
        WaitSeconds(1);
        Assert.Equal(1, Part<Socket>("Monkey/Head").Count);
    }

    /// <summary>Shoots the ball, and watches it for 4 seconds.</summary>
    /// <param name="pull">The way of the handle, in units.</param>
    /// <returns>How high the ball flies above the handle, in units.</returns>
    private float ShootBall(Vector2 pull)
    {
        const int TICKS = 120;

        if (Pouch.Count == 0) Carry(Toy(BALL), Pouch);
        Pull(pull).Up();
        float highest = 0;
        for (int tick = 0; tick < TICKS; tick++)
        {
            highest = MathF.Max(highest, Toy(BALL).Transform.Y - Handle.Transform.Y);
            Tick(1);
        }
        return highest;
    }

    /// <summary>Pulls the handle, and keeps hold of it.</summary>
    private Finger Pull(Vector2 by) => Press(Handle).MoveTo(Handle.Transform.PositionXY + by).Rest(4);
}
