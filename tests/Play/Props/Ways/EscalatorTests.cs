using Content;
using Content.Ways;

namespace Play;

public class EscalatorTests() : PropTest(FurnishRoom)
{
    private const float FOOT_X = 700;
    private const float LANDING = 408;

    private static Vector2 Below => Here.Place.Point(FOOT_X + 20, 560);

    private static Vector2 Above => Here.Place.Point(FOOT_X - 336, 370);

    private static void FurnishRoom(Stage room)
    {
        room.AddFurniture("Landing", FOOT_X - 300, 600).AddShelf(-370, 0, LANDING - 600);
        room.AddEscalator(FOOT_X, 600);
        room.AddPerson(StationPeople.Lars, 1100, 700);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 950, 720, height: 60);
        room.AddToy(Icons.Drum, Stuff.Wood, 1250, 720, height: 60);
    }

    private static float FeetOf(string name) => Board.HEIGHT - Board.Pixels(Toy(name).supportCollider.Bounds.Min.Y);

    [Theory, InlineData(0, 0), InlineData(-200, -110)]
    public void It_lifts_whoever_is_let_go_at_its_foot_or_over_the_steps_and_brings_them_down_again(float aside, float up)
    {
        Carry(Toy("Lars"), Below + Board.Offset(aside, up));
        WaitUntil(() => !Toy("Lars").GetRequiredComponent<SocketHandlerBase>().InSocket);
        WaitSeconds(1);
        Assert.Equal(LANDING, FeetOf("Lars"), 8f);

        Carry(Toy("Lars"), Above);
        WaitUntil(() => !Toy("Lars").GetRequiredComponent<SocketHandlerBase>().InSocket);
        WaitSeconds(1);
        Assert.InRange(FeetOf("Lars"), 600, Board.HEIGHT);
        Assert.DoesNotContain(All<Transform>(), part => part.Name.StartsWith("Step"));
    }

    [Fact]
    public void Toys_that_ride_up_one_after_the_other_lie_side_by_side()
    {
        foreach (string toy in new[] { "teddy-bear", "drum" })
        {
            Carry(Toy(toy), Below);
            WaitUntil(() => !Toy(toy).GetRequiredComponent<SocketHandlerBase>().InSocket);
            WaitSeconds(1);
        }
        Assert.True(MathF.Abs(Toy("teddy-bear").Transform.X - Toy("drum").Transform.X) > 0.4f);
        Assert.Equal(LANDING, FeetOf("drum"), 8f);
    }

    [Fact]
    public void One_waits_at_a_time_and_a_ride_that_is_cut_off_leaves_nobody_in_the_air()
    {
        Carry(Toy("Lars"), Below);
        LeaveAndComeBack();
        WaitSeconds(2);
        Assert.InRange(FeetOf("Lars"), LANDING - 8, Board.HEIGHT);
        Assert.DoesNotContain(All<Transform>(), part => part.Name.StartsWith("Step"));

        Assert.True(Part<Socket>("Lower end").TryToReceive(Toy("Lars").GameObject));
        LeaveAndComeBack();
        WaitUntil(() => !Toy("Lars").GetRequiredComponent<SocketHandlerBase>().InSocket); // nobody is left waiting

        // Whoever was fetched away from its end while the child was elsewhere is not waited for.
        Part<Socket>("Lower end").zone!.zoneCollider.IsEnabled = false;
        LeaveAndComeBack();
        Carry(Toy("teddy-bear"), Below);
        Assert.NotNull(Toy("teddy-bear").GetComponentAbove<Socket>());
    }
}
