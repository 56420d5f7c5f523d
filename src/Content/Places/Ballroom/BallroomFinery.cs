using static Content.BallClothes;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>Gowns and court coats, crowns and masks for everybody, and a looking-glass that has a guest of its own.</summary>
internal static class BallroomFinery
{
    public static void AddFinery(this Stage room)
    {
        room.AddLookingGlass(2972, 610);
        Piece rack = room.Stand("Dress rack", 3210, 610, shadow: 160).Layers(DressRack).Answers(Sounds.Tap.Metal);
        foreach ((Garment garment, float x) in (ReadOnlySpan<(Garment, float)>)
            [(Gown.In(0xffd45e), -98), (Gown, 0), (CourtCoat, 98)])
            rack.Hook(x, -232).Clothing(garment);

        Piece stand = room.Stand("Crown stand", 3512, 620, shadow: 150).Layers(CrownStand).Answers(Sounds.Tap.Wood);
        foreach ((Accessory crown, float x) in (ReadOnlySpan<(Accessory, float)>)[(KingsCrown, -94), (HeartTiara, 0), (FlowerCrown, 94)])
        {
            stand.Put(Cushion, x, -110);
            stand.Spot(x, -134, SocketTagValues.SHELF).Clothing(crown);
        }
        foreach ((Accessory mask, float x, float y) in (ReadOnlySpan<(Accessory, float, float)>)
            [(CatMask, 3512, 102), (FeatherMask, 3432, 240), (SunMask, 3592, 240)])
            room.Thing("Mask hook", x, y).Layers(MaskHook).Hook(0, 20).Clothing(mask);

        room.Clothing(PrincesCrown, 970, 742);
        room.Clothing(StarTiara, 3300, 742);
        room.Clothing(ButterflyMask, 2690, 740);
    }

    private static void AddLookingGlass(this Stage room, float x, float y)
    {
        Piece glass = room.Stand("Looking-glass", x, y, shadow: 84).Layers(Pictures.Ballroom.LookingGlass);
        Piece guest = glass.Thing("Guest", 0, -157), face = guest.Put(FlyStar);
        glass.Pressed().Wobbles().Flashes(guest, seconds: 1.6f).Cycles(face, FlyStar, FlyHeart1, FlyButterfly1)
            .Puffs(Puff.Sparkles, 0, -200).SoundsInTurn(Sounds.Voice.Girl.Giggle, Sounds.Magic.Sparkle, Sounds.Voice.Baby.Giggle);
    }
}
