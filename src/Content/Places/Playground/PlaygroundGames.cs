using Content.Games;
using Content.Toys;

namespace Content;

/// <summary>The tunnel, the climbing frame and the basketball hoop, each with who and what is there.</summary>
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
        (Holder[] hooks, Surface top) = room.AddClimbingFrame(x, y);
        hooks[0].Toy(Pictures.Playground.MonkeyHanging, Stuff.Plush).Hangs().Doll().Says(Sounds.Voice.Baby.Giggle).Tapped.Swings();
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
