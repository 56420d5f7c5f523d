using Content.Household;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The toilet, with its paper, a plunger and something to read.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class BathroomToilet
{
    public static void AddToiletWithPaper(this Stage room, float x, float y)
    {
        room.AddToilet(x, y);
        room.Thing("Paper holder", x + 112, 410).Layers(PaperHolder).Answers(Sounds.Tap.Rattle).Hook(-8, 8)
            .Toy(PaperRoll, Stuff.Paper).Hangs().Tapped.Swings();
        room.Toy(Plunger, Stuff.Plastic, x - 104, y + 14).GrippedAt(0, -80).Says(Sounds.Body.Kiss).Tapped.Hops();
        room.Toy(Reading.OpenBook, x + 12, 736); // for whoever sits on the potty
    }
}
