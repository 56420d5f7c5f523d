using Content.Household;
using static Content.BallClothes;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>Gowns, coats, crowns and masks for everybody to wear, and a looking-glass in which something flies past.</summary>
internal static class BallroomFinery
{
    private static readonly Fitting _reflecting = LookingGlasses.Oval("Looking-glass/Glass", halfWidth: 60, halfHeight: 126);

    public static void AddBallClothes(this Stage room)
    {
        const float HANGER_Y = -232;
        const float HANGER_SPACING = 98;
        const float CUSHION_SPACING = 94;
        const float CUSHION_TOP_Y = -134;

        room.AddLookingGlass(2972, 610);
        Piece rack = room.AddFurniture("Dress rack", 3210, 610, shadowRadius: 160).Layers(DressRack).WobblesWhenPressed(Sounds.Tap.Metal);
        rack.AddHook(-HANGER_SPACING, HANGER_Y).AddClothing(Gown.In(0xffd45e));
        rack.AddHook(0, HANGER_Y).AddClothing(Gown);
        rack.AddHook(HANGER_SPACING, HANGER_Y).AddClothing(CourtCoat);

        Piece stand = room.AddFurniture("Crown stand", 3512, 620, shadowRadius: 150).Layers(CrownStand).WobblesWhenPressed(Sounds.Tap.Wood);
        stand.Put(Cushion, [-CUSHION_SPACING, 0, CUSHION_SPACING], -110);
        stand.AddSpot(-CUSHION_SPACING, CUSHION_TOP_Y, SocketTagValues.SHELF).AddClothing(KingsCrown);
        stand.AddSpot(0, CUSHION_TOP_Y, SocketTagValues.SHELF).AddClothing(HeartTiara);
        stand.AddSpot(CUSHION_SPACING, CUSHION_TOP_Y, SocketTagValues.SHELF).AddClothing(FlowerCrown);
        stand.AddShelf(left: -140, right: 140, y: -128).MadeOf(Grounds.Carpet);

        room.AddMask(CatMask, 3512, 102);
        room.AddMask(FeatherMask, 3432, 240);
        room.AddMask(SunMask, 3592, 240);
    }

    private static void AddMask(this Stage room, Accessory mask, float x, float y) =>
        room.AddGroup("Mask hook", x, y).Layers(MaskHook).AddHook(0, 20).AddClothing(mask);

    /// <summary>Adds a mirror. At each touch, something flies past in it: a star, a heart or a butterfly, in turn.</summary>
    private static void AddLookingGlass(this Stage room, float x, float y)
    {
        const float MIDDLE_Y = -157; // of the glass

        Piece glass = room.AddFurniture("Looking-glass", x, y, shadowRadius: 84).Layers(Pictures.Ballroom.LookingGlass);
        glass.AddGroup("Glass", 0, MIDDLE_Y).CompletedBy(_reflecting);
        Piece guest = glass.AddGroup("Guest", 0, MIDDLE_Y);
        Piece face = guest.Put(FlyStar);
        glass.Pressed().Wobbles().ShowsBriefly(guest, seconds: 1.6f).Cycles(face, FlyStar, FlyHeart1, FlyButterfly1)
            .Puffs(Puff.Sparkles, 0, -200).PlaysNextSound(Sounds.Voice.Girl.Giggle, Sounds.Magic.Sparkle, Sounds.Voice.Baby.Giggle);
    }
}
