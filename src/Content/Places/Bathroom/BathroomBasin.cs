using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The basin under its mirror, the step and the muddy duck before it, and the cabinets beside it.</summary>
internal static class BathroomBasin
{
    public static void AddBasin(this Stage room, float x, float y)
    {
        Piece basin = room.Stand("Basin", x, y, shadow: 52).Layers(BasinBack);
        basin.AddTap(-40, -126, fall: 0.38f);
        basin.Put(BasinFront).Answers(Sounds.Tap.Glass);
        basin.AddToothMug(52, -128);
        basin.Shelf(-66, 24, -120);
    }

    public static void AddStep(this Stage room, float x, float y)
    {
        Piece step = room.Stand("Step", x, y, shadow: 60);
        step.Put(Step).Answers(Sounds.Tap.Wood);
        step.Shelf(-52, 52, -48).Toy(HairDyeGold, Stuff.Plastic, 20, high: 60).Dyes(Color.Hex(0xf6c65f));
    }

    public static void AddMuddyDuckAndSponge(this Stage room, float x, float y)
    {
        room.Toy(DuckClean, Stuff.Plastic, x, y).Named("Muddy duck").GetsDirty(DuckDirty, isDirty: true)
            .Says(Sounds.Animal.Duck);
        room.Toy(SpongeDry, Stuff.Cloth, x + 100, y + 8).Named("Sponge").Washes(SpongeSoapy);
    }

    public static void AddMirrorCabinets(this Stage room, float left, float right, float y)
    {
        room.AddCabinet(left, y, isOpen: true, (high, low) =>
        {
            high.Toy(HairDyePink, Stuff.Plastic, -44, high: 52).Dyes(Color.Hex(0xf47fb0));
            high.Toy(HairDyeTeal, Stuff.Plastic, 0, high: 52).Dyes(Color.Hex(0x35aeb0));
            high.Toy(HairDyePurple, Stuff.Plastic, 44, high: 52).Dyes(Color.Hex(0x9a7bd6));
            low.Toy(Icons.Soap, Stuff.Plastic, -44, high: 36).WashesFace().Says(Sounds.Tap.Boing)
                .Tapped.Hops(sideways: 30).Puffs(Puff.Bubbles);
            low.Toy(Icons.LotionBottle, Stuff.Plastic, 2, high: 46).Says(Sounds.Water.Squirt);
            low.Toy(Icons.HairPick, Stuff.Plastic, 46, high: 40);
        });
        room.AddCabinet(right, y, isOpen: false, (high, low) =>
        {
            high.Toy(Icons.Lipstick, Stuff.Plastic, -46, high: 42).Says(Sounds.Body.Kiss).PaintsLips(Color.Hex(0xe0245a));
            high.Toy(Icons.ArtistPalette, Stuff.Plastic, 0, high: 40).PaintsCheeks(Color.Hex(0xf8749f));
            high.Toy(Icons.Thermometer, Stuff.Glass, 46, high: 46).Says(Sounds.Switch.Beep);
            low.Toy(Icons.AdhesiveBandage, Stuff.Paper, -46, high: 36);
            low.Clothing(Clothes.Stethoscope);
            low.Toy(Icons.Tooth, Stuff.China, 46, high: 38).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -30);
        });
    }

    /// <summary>Each touch breathes on it, and somebody draws in the steam.</summary>
    public static void AddMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.Thing("Mirror", x, y).Layers(Mirror), steam = mirror.Put(MirrorSteamCat);
        mirror.Pressed().Wobbles().Flashes(steam, seconds: 4)
            .Cycles(steam, MirrorSteamCat, MirrorSteamSmile, MirrorSteamMoustache, MirrorSteamCheeky)
            .SoundsInTurn(Sounds.Voice.Girl.Giggle, Sounds.Voice.Man.Hello, Sounds.Body.Toot, Sounds.Animal.Cat);
    }

    private static void AddCabinet(this Stage room, float x, float y, bool isOpen, Action<Surface, Surface> fill)
    {
        Piece cabinet = room.Thing("Mirror cabinet", x, y);
        Piece shut = cabinet.Thing("Shut").Layers(MirrorCabinetGlass, MirrorCabinetClosed);
        Piece open = cabinet.Thing("Open"), doors = open.Put(MirrorCabinetOpen);
        fill(open.Shelf(-70, 70, -74), open.Shelf(-70, 70, -19));

        cabinet.Switch(isOpen).FlippedBy(shut, doors).Opens(shut, open, DoorSounds.Cupboard);
    }

    private static void AddToothMug(this Piece basin, float x, float y)
    {
        Piece mug = basin.Thing("Tooth mug", x, y).Layers(ToothbrushMugBack);
        Holder brushes = mug.Container(0, -20, width: 64, reach: 80).For(3);
        Toy coral = brushes.Toy(ToothbrushCoral, Stuff.Plastic, -6).Mirrored();
        foreach (Toy brush in (Toy[])[coral, brushes.Toy(ToothbrushGreen, Stuff.Plastic, 6)])
            brush.Says(Sounds.House.Scrub).TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: -80, Sounds.House.Scrub);
        mug.Put(ToothbrushMugFront).TouchArea(0, -10, 44, 44).Answers(Sounds.Tap.Glass);
    }
}
