using Content.Games;
using Content.Toys;

namespace Content;

/// <summary>Three games in the playground with who and what is there: a tunnel, a climbing frame and a basketball hoop.</summary>
internal static class PlaygroundGames
{
    public static void AddTunnelWithMax(this Stage room, float x, float y)
    {
        (Holder inside, Surface top) = room.AddTunnel(x, y);
        inside.AddPerson(Cast.Max).Feeling(CharacterEmotionType.Wonder);
        top.AddToy(CuddlyToys.Rabbit);
    }

    public static void AddMonkeysClimbingFrame(this Stage room, float x, float y)
    {
        (Holder[] hooks, Surface top) = room.AddClimbingFrame(x, y); // three hooks, of which the middle one stays free
        Toy monkey = hooks[0].AddToy(Pictures.Playground.MonkeyHanging, Stuff.Plush).HangsOnHooks().BehavesLikeDoll()
            .SoundsWhenTapped(Sounds.Voice.Baby.Giggle);
        monkey.Tapped.Swings();
        hooks[2].AddToy(Belongings.BoxingGlove());
        top.AddToy(CuddlyToys.Parrot, 190).SoundsWhenTapped(Sounds.PirateBay.Parrot, Sounds.Body.Sneeze);
    }

    public static void AddHoopWithBalls(this Stage room, float x, float y)
    {
        room.AddBasketballHoop(x, y);
        room.AddPerson(Cast.Finn, x + 140, 724);
        room.AddToy(Balls.Basketball, x - 70, 668);
        room.AddToy(Balls.Volleyball, x - 646, 738);
    }
}
