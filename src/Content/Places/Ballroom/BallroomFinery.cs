using Content.Household;
using static Content.BallClothes;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>Gowns, coats, crowns and masks for everybody to wear, and a looking-glass in which something flies past.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class BallroomFinery
{
    private const string GLASS_MARK = "Looking-glass/Glass";

    // Nothing reads this field. Declaring it makes the marked glass reflect the room.
    private static readonly Fitting _reflecting = LookingGlasses.Oval(GLASS_MARK, halfWidth: 60, halfHeight: 126);

    public static void AddBallClothes(this Stage room)
    {
        const float HANGER_Y = -232;
        const float HANGER_SPACING = 98;
        const float CUSHION_SPACING = 94;
        const float CUSHION_TOP_Y = -134;

        room.AddLookingGlass(2972, 610);
        Piece rack = room.Stand("Dress rack", 3210, 610, shadow: 160).Layers(DressRack).Answers(Sounds.Tap.Metal);
        rack.Hook(-HANGER_SPACING, HANGER_Y).Clothing(Gown.In(0xffd45e));
        rack.Hook(0, HANGER_Y).Clothing(Gown);
        rack.Hook(HANGER_SPACING, HANGER_Y).Clothing(CourtCoat);

        Piece stand = room.Stand("Crown stand", 3512, 620, shadow: 150).Layers(CrownStand).Answers(Sounds.Tap.Wood);
        stand.Put(Cushion, [-CUSHION_SPACING, 0, CUSHION_SPACING], -110);
        stand.Spot(-CUSHION_SPACING, CUSHION_TOP_Y, SocketTagValues.SHELF).Clothing(KingsCrown);
        stand.Spot(0, CUSHION_TOP_Y, SocketTagValues.SHELF).Clothing(HeartTiara);
        stand.Spot(CUSHION_SPACING, CUSHION_TOP_Y, SocketTagValues.SHELF).Clothing(FlowerCrown);
        stand.Shelf(left: -140, right: 140, y: -128).MadeOf(Grounds.Carpet);

        room.AddMask(CatMask, 3512, 102);
        room.AddMask(FeatherMask, 3432, 240);
        room.AddMask(SunMask, 3592, 240);
    }

    private static void AddMask(this Stage room, Accessory mask, float x, float y) =>
        room.Thing("Mask hook", x, y).Layers(MaskHook).Hook(0, 20).Clothing(mask);

    /// <summary>Adds a mirror. At each touch, something flies past in it: a star, a heart or a butterfly, in turn.</summary>
    private static void AddLookingGlass(this Stage room, float x, float y)
    {
        const float MIDDLE_Y = -157; // of the glass

        Piece glass = room.Stand("Looking-glass", x, y, shadow: 84).Layers(Pictures.Ballroom.LookingGlass);
        glass.Thing("Glass", 0, MIDDLE_Y).FindableAs(GLASS_MARK);
        Piece guest = glass.Thing("Guest", 0, MIDDLE_Y);
        Piece face = guest.Put(FlyStar);
        glass.Pressed().Wobbles().Flashes(guest, seconds: 1.6f).Cycles(face, FlyStar, FlyHeart1, FlyButterfly1)
            .Puffs(Puff.Sparkles, 0, -200).SoundsInTurn(Sounds.Voice.Girl.Giggle, Sounds.Magic.Sparkle, Sounds.Voice.Baby.Giggle);
    }
}
