using Content.Household;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The toilet, with its paper, a plunger and something to read.</summary>
internal static class BathroomToilet
{
    public static void AddToiletWithPaper(this Stage room, float x, float y)
    {
        room.AddToilet(x, y);
        room.AddGroup("Paper holder", x + 112, 410).Layers(PaperHolder).WobblesWhenPressed(Sounds.Tap.Rattle).AddHook(-8, 8)
            .AddToy(PaperRoll, Stuff.Paper).HangsOnHooks().Tapped.Swings();
        room.AddToy(Plunger, Stuff.Plastic, x - 104, y + 14).GrippedAt(0, -80).SoundsWhenTapped(Sounds.Body.Kiss).Tapped.Hops();
        room.AddToy(Reading.OpenBook, x + 12, 736); // for whoever sits on the potty
    }
}
