using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class PingPongTests() : PropTest(FurnishRoom)
{
    private static PingPong Table => Part<PingPong>("Ping-pong table");

    private static Draggable Ball => Toy("ping-pong-ball");

    private static Socket Bat(string colour) => Part<Socket>($"bat-{colour}/Strings");

    private static void FurnishRoom(Stage room)
    {
        (Holder left, Holder right, Surface top) = room.AddPingPongTable(683, 742);
        left.AddPerson(Cast.Ollie).Holds(PingPongTables.NewBat(Pictures.Arcade.BatRed));
        right.AddPerson(Cast.Mila).Holds(PingPongTables.NewBat(Pictures.Arcade.BatBlue), Side.Right);
        top.AddToy(Balls.PingPongBall, 60);
    }

    [Fact]
    public void A_ball_on_a_bat_flies_to_and_fro_until_a_bat_is_taken_away()
    {
        Carry(Ball, Bat("red"));
        Assert.InRange(MeasureMovement(() => Ball.Transform.X), 3, 5);
        Assert.InRange(MeasureMovement(() => Ball.Transform.Y), 0.7f, 2.5f);

        Carry(Toy("bat-blue"), 1250, 700);
        WaitSeconds(2);
        Assert.False(Table.isPlaying);
        Carry(Ball, Bat("red")); // a finger finds it again
        Assert.Same(Bat("red").Transform, Ball.Transform.Parent);
    }

    [Fact]
    public void A_ball_on_the_table_or_in_a_players_hand_is_played_if_both_have_a_bat()
    {
        Carry(Ball, 580, 600);
        Assert.True(Table.isPlaying);

        Carry(Toy("bat-blue"), 1250, 700);
        WaitSeconds(2);
        Carry(Ball, 580, 600);
        Assert.False(Table.isPlaying);
        Assert.InRange(Ball.Transform.Y, Table.places[0].tableZone.Bounds.Min.Y, Table.places[0].tableZone.Bounds.Max.Y + 0.2f);

        Carry(Toy("bat-blue"), Person("Mila").socketData.handRight!);
        Carry(Ball, Person("Ollie").socketData.handRight!);
        Assert.True(Table.isPlaying);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_in_a_rally_the_ball_comes_down_and_the_same_two_play_on(bool afterRestart)
    {
        Carry(Ball, Bat("blue"));
        WaitSeconds(0.3f);
        if (afterRestart) Restart();
        else LeaveAndComeBack();
        WaitSeconds(2);
        Assert.False(Table.isPlaying);
        float height = Ball.Transform.Y;
        WaitSeconds(0.5f);
        Assert.Equal(height, Ball.Transform.Y);

        Carry(Ball, Bat("red"));
        Assert.True(Table.isPlaying);
    }

    [Fact]
    public void Who_was_left_without_a_bat_can_be_given_one_at_the_next_visit()
    {
        Carry(Toy("bat-blue"), 1250, 700);
        LeaveAndComeBack();
        Carry(Ball, Bat("red"));
        Assert.False(Table.isPlaying);
        Assert.Same(Bat("red").Transform, Ball.Transform.Parent);

        Carry(Toy("bat-blue"), Person("Mila").socketData.handLeft!);
        Carry(Ball, Bat("blue"));
        Assert.True(Table.isPlaying);
    }

    [Fact]
    public void The_bat_in_the_other_hand_takes_the_place_of_the_first()
    {
        Socket free = Person("Mila").socketData.handLeft!;
        Carry(Toy("bat-red"), free);
        Carry(Toy("bat-blue"), Person("Ollie").socketData.handLeft!);
        Carry(Ball, Bat("red"));
        Assert.True(Table.isPlaying);
        Assert.Equal(2, Table.racketDraggables.Count);
    }

    [Fact]
    public void Between_points_of_one_height_it_flies_in_an_arc_too()
    {
        const float HEIGHT = 2;
        foreach (PingPong.PlayingPlace side in Table.places)
        {
            foreach (BoxCollider2D zone in new BoxCollider2D[] { (BoxCollider2D)side.tableZone, (BoxCollider2D)side.racketZone! })
            {
                zone.Size = new Vector2(zone.Size.X, 1e-6f);
                zone.Offset = new Vector2(0, HEIGHT - zone.Transform.Y);
            }
        }
        Bat("red").HoldMe(Ball.GameObject);
        WaitSeconds(1);
        Assert.InRange(MeasureMovement(() => Ball.Transform.Y), 0.6f, 1.2f);
    }
}
