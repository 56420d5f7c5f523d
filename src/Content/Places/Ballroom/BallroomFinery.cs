using Content.Household;
using static Content.BallClothes;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>Gowns, coats, crowns and masks for everybody to wear, and a looking-glass in which something flies past.</summary>
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their furniture.</remarks>
internal static class BallroomFinery
{
    private const float CROWNS_X = 3512;

    private static readonly Fitting _reflecting = LookingGlasses.Oval("Looking-glass/Glass", halfWidth: 60, halfHeight: 126);

    public static void AddBallClothes(this Stage room)
    {
        room.AddLookingGlass(2972, 610);
        room.AddDressRack(3210, 610);
        room.AddCrownStand(CROWNS_X, 620);

        // Above the crowns.
        room.AddMask(CatMask, CROWNS_X, 102);
        room.AddMask(FeatherMask, CROWNS_X - 80, 240);
        room.AddMask(SunMask, CROWNS_X + 80, 240);
    }

    private static void AddDressRack(this Stage room, float x, float y)
    {
        const float HANGER_Y = -232;
        const float HANGER_SPACING = 98;

        Piece rack = room.AddFurniture("Dress rack", x, y, shadowRadius: 160).Layers(DressRack).WobblesWhenPressed(Sounds.Tap.Metal);
        rack.AddHook(-HANGER_SPACING, HANGER_Y).AddClothing(Gown.In(0xffd45e));
        rack.AddHook(0, HANGER_Y).AddClothing(Gown);
        rack.AddHook(HANGER_SPACING, HANGER_Y).AddClothing(CourtCoat);
    }

    /// <summary>Adds a stand with a crown on each of three cushions. Toys can lie between the cushions.</summary>
    private static void AddCrownStand(this Stage room, float x, float y)
    {
        const float CUSHION_SPACING = 94;
        const float CUSHION_Y = -110;
        const float CUSHION_TOP_Y = -134;

        Piece stand = room.AddFurniture("Crown stand", x, y, shadowRadius: 150).Layers(CrownStand).WobblesWhenPressed(Sounds.Tap.Wood);
        stand.PutAlong(Cushion, [-CUSHION_SPACING, 0, CUSHION_SPACING], CUSHION_Y);
        stand.AddSpot(-CUSHION_SPACING, CUSHION_TOP_Y, SocketTagValues.SHELF).AddClothing(KingsCrown);
        stand.AddSpot(0, CUSHION_TOP_Y, SocketTagValues.SHELF).AddClothing(HeartTiara);
        stand.AddSpot(CUSHION_SPACING, CUSHION_TOP_Y, SocketTagValues.SHELF).AddClothing(FlowerCrown);
        stand.AddShelf(left: -140, right: 140, y: -128).MadeOf(Grounds.Carpet);
    }

    private static void AddMask(this Stage room, Accessory mask, float x, float y) =>
        room.AddGroup("Mask hook", x, y).Layers(MaskHook).AddHook(0, 20).AddClothing(mask);

    /// <summary>Adds a mirror. At each touch, something flies past in it: a star, a heart or a butterfly, in turn.</summary>
    private static void AddLookingGlass(this Stage room, float x, float y)
    {
        const float GLASS_Y = -157; // the middle of the glass

        Piece glass = room.AddFurniture("Looking-glass", x, y, shadowRadius: 84).Layers(Pictures.Ballroom.LookingGlass);
        glass.AddGroup("Glass", 0, GLASS_Y).CompletedBy(_reflecting);
        Piece guest = glass.AddGroup("Guest", 0, GLASS_Y);
        Piece face = guest.Put(FlyStar);
        glass.Pressed().Wobbles().ShowsBriefly(guest, seconds: 1.6f).Cycles(face, FlyStar, FlyHeart1, FlyButterfly1)
            .Puffs(Puff.Sparkles, 0, -200).PlaysNextSound(Sounds.Voice.Girl.Giggle, Sounds.Magic.Sparkle, Sounds.Voice.Baby.Giggle);
    }
}
