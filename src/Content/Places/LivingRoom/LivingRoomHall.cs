using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>By the front door: the bell and its lanterns, the coat hooks, the flowers, the mat and the bin.</summary>
internal static class LivingRoomHall
{
    public static void AddHall(this Stage room)
    {
        Piece bell = room.Thing("Bell", 258, 170).Layers(BellBracket).Put(Bell, 62, -34);
        bell.Pressed().Swings(degrees: 22).Sounds(Sounds.Bell.Hand).Puffs(Puff.Notes, 0, 60).Flips(room.AddLanterns(590));

        Piece rail = room.Thing("Hook rail", 590, 200).Layers(HookRail).Answers(Sounds.Tap.Rattle);
        rail.Hook(-112, 20).Clothing(Clothes.Scarf);
        rail.Hook(-52, 20);
        rail.Hook(8, 20).Toy(TowelHanging, Stuff.Cloth, high: 104).Hangs();
        rail.Hook(68, 20).Take(Belongings.Umbrella());
        rail.Hook(128, 20).Toy(Icons.Key, Stuff.LightMetal, high: 52).Turned(-45).Hangs().Says(Sounds.Bell.Jingle);

        room.Rug(Mat, 470, 700);
        room.Towel(474, 702);

        Piece table = room.Stand("Side table", 478, 588, shadow: 44).Layers(SideTable).Answers(Sounds.Tap.Wood);
        table.Shelf(-52, 52, -92).Toy(VaseFlowers, Stuff.China, high: 168);

        Piece bin = room.Stand("Bin", 762, 634, shadow: 40).Layers(BinBack);
        Holder rubbish = bin.Bin(0, -24, width: 90);
        bin.Layers(BinFront).Answers(Sounds.Tap.Rattle);
        rubbish.Given.Wobbles(bin);
    }
}
