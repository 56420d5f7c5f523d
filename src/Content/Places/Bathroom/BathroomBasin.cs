using Content.Art;
using Content.Beauty;
using Content.Household;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>What is around the basin: the step and the muddy duck in front of it, and the cabinets behind the mirrors beside it.</summary>
internal static class BathroomBasin
{
    public static void AddStep(this Stage room, float x, float y)
    {
        Piece step = room.AddFurniture("Step", x, y, shadowRadius: 60);
        step.Put(Step).WobblesWhenPressed(Sounds.Tap.Wood);
        step.AddShelf(left: -52, right: 52, y: -48).AddToy(Cosmetics.GoldenHairDye, 20);
    }

    public static void AddMuddyDuckAndSponge(this Stage room, float x, float y)
    {
        room.AddToy(DuckClean, Stuff.Plastic, x, y).Named("Muddy duck").GetsDirty(DuckDirty, isDirty: true)
            .BehavesLikeDoll().SoundsWhenTapped(Sounds.Animal.Duck);
        room.AddToy(Sponges.Sponge, x + 96, y + 14);
    }

    /// <summary>Adds two cabinets behind mirrors: one with hair dyes and soap, and one with make-up and what a doctor needs.</summary>
    public static void AddMirrorCabinets(this Stage room, float leftX, float rightX, float y)
    {
        room.AddMirrorCabinet(leftX, y, isOpen: true, (upper, lower) =>
        {
            upper.AddToy(Cosmetics.PinkHairDye, -44);
            upper.AddToy(Cosmetics.TealHairDye);
            upper.AddToy(Cosmetics.PurpleHairDye, 44);
            lower.AddToy(Sponges.Soap, -44).SoundsWhenTapped(Sounds.Tap.Boing).Tapped.Hops(sideways: 30).Puffs(Puff.Bubbles);
            lower.AddToy(Cosmetics.Lotion, 2, height: 46);
            lower.AddToy(Cosmetics.HairPick, 46);
        });
        room.AddMirrorCabinet(rightX, y, isOpen: false, (upper, lower) =>
        {
            upper.AddToy(Cosmetics.Lipstick, -46);
            upper.AddToy(ArtSupplies.Palette, height: 40);
            upper.AddToy(Icons.Thermometer, Stuff.Glass, 46, height: 46).SoundsWhenTapped(Sounds.Switch.Beep)
                .TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: 35, Sounds.Switch.Beep);
            lower.AddToy(Cosmetics.Plaster, -46);
            lower.AddClothing(Clothes.Stethoscope);
            lower.AddToy(Icons.Tooth, Stuff.China, 46, height: 38)
                .SoundsWhenTapped(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -30);
        });
    }
}
