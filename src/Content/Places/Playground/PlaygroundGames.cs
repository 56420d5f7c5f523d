using Content.Games;

namespace Content;

/// <summary>Who plays at the games, and what with.</summary>
internal static class PlaygroundGames
{
    public static void AddTunnelWithMax(this Stage room, float x, float y)
    {
        (Holder inside, Surface top) = room.AddTunnel(x, y);
        inside.Person(Cast.Max).Feeling(CharacterEmotionType.Wonder);
        top.Toy(Icons.Rabbit, Stuff.Plush, high: 64).Says(Sounds.Tap.Boing).Tapped.Hops(height: 70);
    }

    public static void AddMonkeysClimbingFrame(this Stage room, float x, float y)
    {
        (Holder[] hooks, Surface top) = room.AddClimbingFrame(x, y);
        hooks[0].Toy(Pictures.Playground.MonkeyHanging, Stuff.Plush).Hangs().Doll().Says(Sounds.Voice.Baby.Giggle).Tapped.Swings();
        hooks[2].Take(Belongings.BoxingGlove());
        top.Toy(Icons.Parrot, Stuff.Plush, 190, high: 70).Says(Sounds.Animal.Bird, Sounds.Body.Sneeze).Tapped.Hops();
    }

    public static void AddHoopWithBalls(this Stage room, float x, float y)
    {
        room.AddBasketballHoop(x, y);
        room.Person(Cast.Finn, x + 140, 724);
        room.Toy(Icons.Basketball, Stuff.Ball, x - 70, 668, high: 58).Scores().Bouncy().Tapped.Hops(height: 110);
        room.Toy(Icons.Volleyball, Stuff.Ball, x - 646, 738, high: 56).Scores().Bouncy().Tapped.Hops(height: 90);
    }
}
