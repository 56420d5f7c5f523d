using Content.Art;
using Content.Beauty;
using Content.Household;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>What is around the basin: the step and the muddy duck before it, and the cabinets behind the mirrors beside it.</summary>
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
        room.AddMirrorCabinet(leftX, y, isOpen: true, (height, low) =>
        {
            height.Toy(Cosmetics.PinkHairDye, -44);
            height.Toy(Cosmetics.TealHairDye);
            height.Toy(Cosmetics.PurpleHairDye, 44);
            low.Toy(Sponges.Soap, -44).Says(Sounds.Tap.Boing).Tapped.Hops(sideways: 30).Puffs(Puff.Bubbles);
            low.Toy(Cosmetics.Lotion, 2, height: 46);
            low.Toy(Cosmetics.HairPick, 46);
        });
        room.AddMirrorCabinet(rightX, y, isOpen: false, (height, low) =>
        {
            height.Toy(Cosmetics.Lipstick, -46);
            height.Toy(ArtSupplies.Palette, height: 40);
            height.Toy(Icons.Thermometer, Stuff.Glass, 46, height: 46).Says(Sounds.Switch.Beep)
                .TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: 35, Sounds.Switch.Beep);
            low.Toy(Cosmetics.Plaster, -46);
            low.Clothing(Clothes.Stethoscope);
            low.Toy(Icons.Tooth, Stuff.China, 46, height: 38).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -30);
        });
    }
}
