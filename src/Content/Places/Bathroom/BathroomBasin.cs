using Content.Art;
using Content.Beauty;
using Content.Household;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>What is around the basin: the step and the muddy duck in front of it, and the cabinets behind the mirrors beside it.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. Toys on furniture only have an x, which counts from
/// the middle of that.
/// </remarks>
internal static class BathroomBasin
{
    public static void AddStep(this Stage room, float x, float y)
    {
        Piece step = room.Stand("Step", x, y, shadow: 60);
        step.Put(Step).Answers(Sounds.Tap.Wood);
        step.Shelf(left: -52, right: 52, y: -48).Toy(Cosmetics.GoldenHairDye, 20);
    }

    public static void AddMuddyDuckAndSponge(this Stage room, float x, float y)
    {
        room.Toy(DuckClean, Stuff.Plastic, x, y).Named("Muddy duck").GetsDirty(DuckDirty, isDirty: true)
            .Doll().Says(Sounds.Animal.Duck);
        room.Toy(Sponges.Sponge, x + 96, y + 14);
    }

    public static void AddMirrorCabinets(this Stage room, float leftX, float rightX, float y)
    {
        room.AddMirrorCabinet(leftX, y, isOpen: true, (upper, lower) =>
        {
            upper.Toy(Cosmetics.PinkHairDye, -44);
            upper.Toy(Cosmetics.TealHairDye);
            upper.Toy(Cosmetics.PurpleHairDye, 44);
            lower.Toy(Sponges.Soap, -44).Says(Sounds.Tap.Boing).Tapped.Hops(sideways: 30).Puffs(Puff.Bubbles);
            lower.Toy(Cosmetics.Lotion, 2, height: 46);
            lower.Toy(Cosmetics.HairPick, 46);
        });
        room.AddMirrorCabinet(rightX, y, isOpen: false, (upper, lower) =>
        {
            upper.Toy(Cosmetics.Lipstick, -46);
            upper.Toy(ArtSupplies.Palette, height: 40);
            upper.Toy(Icons.Thermometer, Stuff.Glass, 46, height: 46).Says(Sounds.Switch.Beep)
                .TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: 35, Sounds.Switch.Beep);
            lower.Toy(Cosmetics.Plaster, -46);
            lower.Clothing(Clothes.Stethoscope);
            lower.Toy(Icons.Tooth, Stuff.China, 46, height: 38).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -30);
        });
    }
}
