using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>Where the family sits: sofa and armchair, the fire between them, the lamps and the windows.</summary>
internal static class LivingRoomFireside
{
    public static void AddFireside(this Stage room)
    {
        Piece sofa = room.Stand("Sofa", 1290, 638, shadow: 240).Layers(SofaBack);
        Piece glow = sofa.Put(SofaGlow);
        Surface cushions = sofa.Shelf(-196, 196, -76).MadeOf(Grounds.Carpet);
        cushions.Toy(CushionYellow, Stuff.Cloth, 160, high: 78).Leaning(8).Shadowless();
        sofa.Seat(-90, -82, width: 150).Glows(glow);
        sofa.Seat(66, -82, width: 150).Glows(glow);
        sofa.Layers(SofaFront).Answers(Sounds.Tap.Spring);
    }

    public static void AddWhatLiesAbout(this Stage room)
    {
        room.Rug(Carpet, 1700, 700);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1692, 728, high: 56).Tapped.Hops();
    }
}
