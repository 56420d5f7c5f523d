using Content.Games;
using Content.Toys;

namespace Content;

/// <summary>Three games in the playground with who and what is there: a tunnel, a climbing frame and a basketball hoop.</summary>
internal static class PlaygroundGames
{
    public static void AddTunnelWithMax(this Stage room, float x, float y)
    {
        (Holder inside, Surface top) = room.AddTunnel(x, y);
        inside.Person(Cast.Max).Feeling(CharacterEmotionType.Wonder);
        top.Toy(CuddlyToys.Rabbit);
    }

    public static void AddMonkeysClimbingFrame(this Stage room, float x, float y)
    {
        (Holder[] hooks, Surface top) = room.AddClimbingFrame(x, y); // three hooks, of which the middle one stays free
        Toy monkey = hooks[0].Toy(Pictures.Playground.MonkeyHanging, Stuff.Plush).Hangs().Doll().Says(Sounds.Voice.Baby.Giggle);
        monkey.Tapped.Swings();
        hooks[2].Take(Belongings.BoxingGlove());
        top.Toy(CuddlyToys.Parrot, 190).Says(Sounds.Bay.Parrot, Sounds.Body.Sneeze);
    }

    public static void AddHoopWithBalls(this Stage room, float x, float y)
    {
        room.AddBasketballHoop(x, y);
        room.Person(Cast.Finn, x + 140, 724);
        room.Toy(Balls.Basketball, x - 70, 668);
        room.Toy(Balls.Volleyball, x - 646, 738);
    }
}
