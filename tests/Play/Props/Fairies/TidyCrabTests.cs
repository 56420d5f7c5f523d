using Content;
using Content.Fairies;
using Framework.Custom;

namespace Play;

public class TidyCrabTests() : PropTest(FurnishRoom)
{
    private const float HOME = 3.08f;
    private const float LEAF = 9;

    private static CorvelleSecondCrabMovement Habits => Part<CorvelleSecondCrabMovement>("Crab's home/Doorstep");

    private static float CrabX => Habits.target.X;

    private static bool IsAtRest =>
        MathF.Abs(CrabX - HOME) < 0.01f && Habits.target.GetComponent<Collider2D>()!.IsEnabled
        && !Habits.spriteAnimator.IsRunning && !Habits.audioController!.isOn && Habits.CrabSocket.Count == 0;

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

        int trips = 0;
        bool isOut = CrabX > HOME + 0.5f;
        for (float time = 0; time < 16; time += 0.1f)
        {
            WaitSeconds(0.1f);
            bool wasOut = isOut;
            isOut = CrabX > HOME + 0.5f;
            if (wasOut && !isOut) trips++;
        }
        Assert.Equal(2, trips);
        AssertTidy("yo-yo", "soccer-ball");
    }

    [Theory, InlineData(1, false), InlineData(4, false), InlineData(1, true), InlineData(4, true)]
    public void Left_on_its_way_out_or_back_it_is_found_at_home_and_finishes_its_work(float after, bool isPause)
    {
        PutOnLeaf("yo-yo");
        PutOnLeaf("soccer-ball");
        WaitSeconds(after);
        Assert.True(CrabX > HOME + 0.5f);
        if (isPause) Engine.Game.Current!.Pause();
        else LeaveAndComeBack();
        Assert.True(IsAtRest);
        if (isPause) Engine.Game.Current!.Resume();
        else Tap("Crab's home/Crab"); // which waits for that, or for more
        WaitSeconds(16);
        AssertTidy("yo-yo", "soccer-ball");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void If_the_thing_is_gone_when_it_arrives_it_goes_home_and_comes_for_the_next(bool isDestroyed)
    {
        PutOnLeaf("yo-yo");
        WaitSeconds(1);
        Finger? hand = null;
        if (isDestroyed) Engine.Object.Destroy(Toy("yo-yo").GameObject);
        else hand = Hold(Toy("yo-yo"), new Vector2(11, 5));
        WaitSeconds(8);
        Assert.True(IsAtRest);
        if (hand is not null) AssertNear(new Vector2(11, 5), Toy("yo-yo").Transform.PositionXY);
        hand?.Up();

        PutOnLeaf("soccer-ball");
        WaitSeconds(10);
        AssertTidy("soccer-ball");
    }

    private void PutOnLeaf(string toy) => Carry(Toy(toy), new Vector2(LEAF + (toy.Length % 2 == 0 ? 0.4f : -0.4f), 0.9f));

    private static void AssertTidy(params string[] toys)
    {
        Assert.True(IsAtRest);
        Assert.Equal(0, Habits.socket.Count);
        Assert.All(toys, toy => Assert.InRange(Toy(toy).Transform.X, HOME, HOME + 1.5f));
        Assert.All(toys, toy => Assert.False(Toy(toy).GetRequiredComponent<DraggableSocketHandler>().InSocket));
    }
}
