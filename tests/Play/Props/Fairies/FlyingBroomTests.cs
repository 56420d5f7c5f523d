using Content;
using Content.Fairies;

namespace Play;

public class FlyingBroomTests() : PropTest(Bench)
{
    private static float Height => Part<Transform>("Flying broom/Path").LocalY;

    private static void Bench(Stage room)
    {
        room.AddFlyingBroom(900, 440);
        room.AddPerson(Cast.Max, 300, 720);
    }

    [Fact]
    public void Whoever_sits_on_it_flies_a_while_also_if_the_game_ends_meanwhile()
    {
        float waiting = Height;
        Carry(Who("Max").GetComponent<Draggable>()!, Part<Socket>("Flying broom/Path/Broom/Seat"));
        Assert.True(Travel(() => Height) > 0.3f);

        Restart();
        Pass(12);
        Assert.Equal(waiting, Height, 0.01f);
        Assert.Equal("Seat", Who("Max").Transform.Parent?.Name);
    }
}
