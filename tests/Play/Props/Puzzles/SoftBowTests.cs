using Content;
using Content.Puzzles;

namespace Play;

public class SoftBowTests() : PropTest(FurnishRoom)
{
    private const string BALL = "soft-woolball";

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
        float near = Shoot(new Vector2(0, -0.2f));
        float far = Shoot(new Vector2(0, -0.9f));
        Assert.True(far > near + 1, $"{near} and {far}");

        Shoot(new Vector2(-1.2f, -0.9f)); // over the end of the room
        Assert.InRange(Toy(BALL).Transform.X, 0, 13.66f);
        Assert.Equal(Toy(BALL).gravityScale, Toy(BALL).GetRigidbody().GravityScale);

        Press(Handle).MoveTo(Handle.Transform.PositionXY + new Vector2(0.5f, -0.6f)).Rest(3).Up(); // with nothing in it
        Assert.Equal(Vector2.Zero, Handle.Transform.LocalXY);

        Draggable stray = Toy("soft-mallow");
        Carry(stray, Pouch);
        stray.DestroyMe(); // as what belongs elsewhere does by itself
        WaitSeconds(32);
        Press(stray).Up();
    }

    [Fact]
    public void What_is_put_into_the_full_pouch_is_shot_in_place_of_what_was_there()
    {
        Carry(Toy("soft-mallow"), Pouch);
        WaitSeconds(1);
        float ball = Toy(BALL).Transform.Y;

        Pull(new Vector2(0, -0.9f)).Up();
        Tick(10);

        Assert.True(Toy("soft-mallow").Transform.Y > Handle.Transform.Y + 1);
        Assert.Equal(ball, Toy(BALL).Transform.Y, 0.01f);
    }

    [Fact]
    public void Left_in_mid_shot_it_lands()
    {
        Finger finger = Pull(new Vector2(0, -0.9f));
        Tick(3);
        LeaveAndComeBack();
        finger.Up();
        WaitSeconds(3);
        Assert.Equal(0, Pouch.Count);
        Carry(Toy(BALL), Pouch);
        Assert.Equal(1, Pouch.Count);
    }

    [Fact]
    public void The_monkey_catches_what_lands_on_its_head()
    {
        Carry(Toy("soft-mallow"), 300, 150);
        WaitSeconds(1);
        Assert.Equal(1, Part<Socket>("Monkey/Head").Count);
    }

    /// <summary>Gives the height that it reaches above the bow.</summary>
    private float Shoot(Vector2 pull)
    {
        if (Pouch.Count == 0) Carry(Toy(BALL), Pouch);
        Pull(pull).Up();
        float highest = 0;
        for (int i = 0; i < 120; i++)
        {
            highest = MathF.Max(highest, Toy(BALL).Transform.Y - Handle.Transform.Y);
            Tick(1);
        }
        return highest;
    }

    private Finger Pull(Vector2 by) => Press(Handle).MoveTo(Handle.Transform.PositionXY + by).Rest(4);
}
