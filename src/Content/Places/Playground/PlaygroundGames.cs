using Content.Games;
using Content.Toys;

namespace Content;

/// <summary>Three games in the playground, with the people and toys in them: a tunnel, a climbing frame and a basketball hoop.</summary>
/// <remarks>The position of each game is the middle of its foot, in pixels from the upper left corner of the playground.</remarks>
internal static class PlaygroundGames
{
    public static void AddTunnelWithChild(this Stage room, float x, float y)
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
        top.AddToy(CuddlyToys.Parrot, x: 190).SoundsWhenTapped(Sounds.PirateBay.Parrot, Sounds.Body.Sneeze);
    }

    public static void AddHoopWithBalls(this Stage room, float x, float y)
    {
        room.AddBasketballHoop(x, y);

        // In front of the hoop, on the lower part of the ground.
        room.AddPerson(Cast.Finn, x + 140, 724);
        room.AddToy(Balls.Basketball, x - 70, 668);
        room.AddToy(Balls.Volleyball, x - 646, 738);
    }
}
