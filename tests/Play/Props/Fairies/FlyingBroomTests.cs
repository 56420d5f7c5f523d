using Content;
using Content.Fairies;

namespace Play;

public class FlyingBroomTests() : PropTest(FurnishRoom)
{
    private static float Height => Part<Transform>("Flying broom/Path").LocalY;

    private static void FurnishRoom(Stage room)
    {
        room.AddFlyingBroom(900, 440);
        room.AddPerson(Cast.Max, 300, 720);
    }

    [Fact]
    public void Whoever_sits_on_it_flies_a_while_also_if_the_game_ends_meanwhile()
    {
        float waiting = Height;
        Carry(Person("Max").GetComponent<Draggable>()!, Part<Socket>("Flying broom/Path/Broom/Seat"));
        Assert.True(MeasureMovement(() => Height) > 0.3f);

        Restart();
        WaitSeconds(12);
        Assert.Equal(waiting, Height, 0.01f);
        Assert.Equal("Seat", Person("Max").Transform.Parent?.Name);
    }
}
