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

    // Nothing reads this field: to declare it makes the marked glass reflect the room.
    private static readonly Fitting _reflecting = LookingGlasses.Oval(GLASS_MARK, halfWidth: 60, halfHeight: 126);

    public static void AddBallClothes(this Stage room)
    {
        room.AddLookingGlass(2972, 610);
        Piece rack = room.Stand("Dress rack", 3210, 610, shadow: 160).Layers(DressRack).Answers(Sounds.Tap.Metal);
        rack.Hook(-98, -232).Clothing(Gown.In(0xffd45e));
        rack.Hook(0, -232).Clothing(Gown);
        rack.Hook(98, -232).Clothing(CourtCoat);

        Piece stand = room.Stand("Crown stand", 3512, 620, shadow: 150).Layers(CrownStand).Answers(Sounds.Tap.Wood);
        stand.Put(Cushion, [-94, 0, 94], -110);
        stand.Spot(-94, -134, SocketTagValues.SHELF).Clothing(KingsCrown);
        stand.Spot(0, -134, SocketTagValues.SHELF).Clothing(HeartTiara);
        stand.Spot(94, -134, SocketTagValues.SHELF).Clothing(FlowerCrown);
        stand.Shelf(left: -140, right: 140, y: -128).MadeOf(Grounds.Carpet);

        room.AddMask(CatMask, 3512, 102);
        room.AddMask(FeatherMask, 3432, 240);
        room.AddMask(SunMask, 3592, 240);
    }

    private static void AddMask(this Stage room, Accessory mask, float x, float y) =>
        room.Thing("Mask hook", x, y).Layers(MaskHook).Hook(0, 20).Clothing(mask);

    private static void AddLookingGlass(this Stage room, float x, float y)
    {
        Piece glass = room.Stand("Looking-glass", x, y, shadow: 84).Layers(Pictures.Ballroom.LookingGlass);
        glass.Thing("Glass", 0, -157).FindableAs(GLASS_MARK);
        Piece guest = glass.Thing("Guest", 0, -157);
        Piece face = guest.Put(FlyStar);
        glass.Pressed().Wobbles().Flashes(guest, seconds: 1.6f).Cycles(face, FlyStar, FlyHeart1, FlyButterfly1)
            .Puffs(Puff.Sparkles, 0, -200).SoundsInTurn(Sounds.Voice.Girl.Giggle, Sounds.Magic.Sparkle, Sounds.Voice.Baby.Giggle);
    }
}
