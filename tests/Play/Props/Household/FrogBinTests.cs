using Content;
using Content.Household;

namespace Play;

public class FrogBinTests() : PropTest(FurnishRoom)
{
    private static readonly Vector2 _mouth = Board.Point(683, 606 - 130);

    private static bool Chews => IsShown("Frog's head/frog-bin-back-eating");

    private static void FurnishRoom(Stage room)
    {
        room.AddFrogBin(683, 606);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 300, 700, height: 80);
        room.AddClothing(Clothes.Tee, 1000, 700);
        room.AddPerson(Cast.Bo, 1150, 700);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_swallows_a_toy_which_comes_back_whole_also_if_the_child_leaves_meanwhile(bool leaves)
    {
        Vector2 home = Toy("teddy-bear").Transform.PositionXY;
        Hold(Toy("teddy-bear"), _mouth).Up();
        WaitSeconds(0.6f);
        Assert.InRange(Toy("teddy-bear").Transform.LocalScale.X, 0.1f, 0.9f);
        Assert.True(Chews);

        if (leaves) LeaveAndComeBack();
        else WaitSeconds(1);
        Assert.False(IsShown("teddy-bear"));
        WaitUntil(() => !Chews, maxSeconds: 2);

        WaitSeconds(32);
        Assert.Equal(1, PictureOf("teddy-bear").WorldScale.X, precision: 2);
        AssertNear(home, Toy("teddy-bear").Transform.PositionXY, within: 0.05f);
    }

    [Fact]
    public void Whoever_catches_a_toy_in_time_has_it_back_whole()
    {
        Hold(Toy("teddy-bear"), _mouth).Up();
        WaitSeconds(0.3f);
        FingerDown(Toy("teddy-bear").Transform.PositionXY + new Vector2(0, 0.2f)).Up();
        WaitSeconds(3);
        Assert.True(IsShown("teddy-bear"));
        Assert.Equal(1, PictureOf("teddy-bear").WorldScale.X, precision: 2);
        Assert.True(Toy("teddy-bear").Transform.Y < 1.8f, "It hangs in the air.");
    }

    [Theory]
    [InlineData("tee")]
    [InlineData("Bo")]
    public void It_neither_eats_nor_chews_clothes_and_babies(string name)
    {
        Hold(Toy(name), _mouth).Up();
        WaitSeconds(0.6f);
        Assert.False(Chews);
        WaitSeconds(2);
        Assert.True(IsShown(name));
    }
}
