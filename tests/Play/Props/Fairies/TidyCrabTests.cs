using Content;
using Content.Fairies;
using Framework.Custom;

namespace Play;

/// <summary>Tests of a crab that takes home whatever is put onto a leaf, one thing at a time.</summary>
public class TidyCrabTests() : PropTest(FurnishRoom)
{
    // The world's x in units.
    private const float HOME_X = 3.08f; // where the crab rests, beside the door of its home
    private const float LEAF_X = 9;

    private static readonly Vector2 _inTheAir = new(11, 5);

    private static CorvelleSecondCrabMovement Crab => Part<CorvelleSecondCrabMovement>("Crab's home/Doorstep");

    private static float CrabX => Crab.target.X;

    private static bool IsOut => CrabX > HOME_X + 0.5f;

    private static void FurnishRoom(Stage room)
    {
        room.AddTidyCrab(400, 640, leafX: 900, leafY: 690);
        room.AddToy(Icons.YoYo, Stuff.Wood, 1120, 740, height: 40);
        room.AddToy(Icons.SoccerBall, Stuff.Ball, 1240, 740, height: 40);
    }

    [Fact]
    public void It_takes_home_what_is_put_onto_its_leaf_piece_by_piece()
    {
        PutOnLeaf("yo-yo");
        WaitSeconds(1);
        PutOnLeaf("soccer-ball");

        int returns = 0; // how often the crab comes home
        bool wasOut = IsOut;
        for (float time = 0; time < 16; time += 0.1f)
        {
            WaitSeconds(0.1f);
            bool isOut = IsOut;
            if (wasOut && !isOut) returns++;
            wasOut = isOut;
        }
        Assert.Equal(2, returns);
        AssertTidy("yo-yo", "soccer-ball");
    }

    /// <param name="after">After how many seconds the child leaves: 1 is on the crab's way out, and 4 on its way back.</param>
    /// <param name="isPause">Whether the game is paused. Otherwise, the child leaves the room and comes back.</param>
    [Theory, InlineData(1, false), InlineData(4, false), InlineData(1, true), InlineData(4, true)]
    public void Left_on_its_way_out_or_back_it_is_found_at_home_and_finishes_its_work(float after, bool isPause)
    {
        PutOnLeaf("yo-yo");
        PutOnLeaf("soccer-ball");
        WaitSeconds(after);
        Assert.True(IsOut);

        if (isPause) Game.Pause();
        else LeaveAndComeBack();
        AssertIsAtRest();

        if (isPause) Game.Resume();
        else Tap("Crab's home/Crab"); // after a visit elsewhere, the crab waits for a tap or for another thing on its leaf
        WaitSeconds(16);
        AssertTidy("yo-yo", "soccer-ball");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void If_the_thing_is_gone_when_it_arrives_it_goes_home_and_comes_for_the_next(bool isDestroyed)
    {
        PutOnLeaf("yo-yo");
        WaitSeconds(1);
        Finger? finger = null;
        if (isDestroyed) Object.Destroy(Toy("yo-yo").GameObject);
        else finger = Hold(Toy("yo-yo"), _inTheAir);
        WaitSeconds(8);
        AssertIsAtRest();
        if (finger is not null) AssertNear(_inTheAir, Toy("yo-yo").Transform.PositionXY);
        finger?.Up();

        PutOnLeaf("soccer-ball");
        WaitSeconds(10);
        AssertTidy("soccer-ball");
    }

    private void PutOnLeaf(string toy) => Carry(Toy(toy), new Vector2(LEAF_X - 0.4f, 0.9f));

    /// <summary>Asserts that the crab is at home with an empty claw, stands still and silent, and can be touched.</summary>
    private static void AssertIsAtRest()
    {
        Assert.True(MathF.Abs(CrabX - HOME_X) < 0.01f, $"The crab is at {CrabX}.");
        Assert.True(Crab.target.GetComponent<Collider2D>()!.IsEnabled);
        Assert.False(Crab.spriteAnimator.IsRunning);
        Assert.False(Crab.audioController!.isOn);
        Assert.Equal(0, Crab.CrabSocket.Count);
    }

    /// <summary>Asserts that the leaf is empty, and that these toys lie before the crab's home, where a child can take them.</summary>
    private static void AssertTidy(params string[] toys)
    {
        AssertIsAtRest();
        Assert.Equal(0, Crab.socket.Count);
        Assert.All(toys, toy => Assert.InRange(Toy(toy).Transform.X, HOME_X, HOME_X + 1.5f));
        Assert.All(toys, toy => Assert.False(Toy(toy).GetRequiredComponent<DraggableSocketHandler>().InSocket));
    }
}
