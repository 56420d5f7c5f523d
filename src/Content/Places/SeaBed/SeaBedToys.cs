using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>What lies on the sand, and the chests and shells that hold treasure.</summary>
internal static class SeaBedToys
{
    public static void AddSeaToys(this Stage room)
    {
        AddClam(room, 880, 736, ClamRoseClosed, ClamRoseOpenBack, ClamRoseOpenFront, isOpen: true).Seat.Person(SeaBedPeople.Guppy);
        Holder shell = AddClam(room, 4130, 738, ClamSeaClosed, ClamSeaOpenBack, ClamSeaOpenFront, isOpen: false).Inside;
        shell.Toy(BigPearl, Stuff.Glass, -46).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);
        shell.Toy(Crab1, Stuff.Plush, 36, high: 40).Says(Sounds.Voice.Baby.Giggle).Tapped.Hops();
        room.AddSunkenChest(2366, 736);
        AddGold(room, 1160, 742);
        AddTable(room, 1890, 738);
        AddTreasures(room);
        AddThingsOnTheSand(room);
    }

    private static (Holder Inside, Holder Seat) AddClam(
        Stage room, float x, float y, Picture closed, Picture back, Picture front, bool isOpen)
    {
        Piece clam = room.Stand("Clam", x, y, shadow: 90), shut = clam.Put(closed), open = clam.Thing("Open").Layers(back);
        Holder inside = open.Container(0, -28, width: 160).For(3);
        Holder seat = open.Seat(0, -40, width: 150).Taking(SocketTagValues.AREA_CHARACTER_SITTING_BABY);
        Piece lid = open.Put(front);
        Switch opened = clam.Switch(isOpen).FlippedBy(shut, lid).Opens(shut, open, DoorSounds.Lid);
        opened.TurnedOn.Puffs(Puff.Bubbles, 0, -90).Puffs(Puff.Sparkles, 0, -80);
        return (inside, seat);
    }

    /// <summary>Somebody sleeps under all that gold.</summary>
    private static void AddGold(Stage room, float x, float y)
    {
        Piece heap = room.Stand("Gold", x, y, shadow: 90), sleeper = heap.Put(FishGoldfish, 0, -30);
        heap.Put(GoldHeap);
        heap.TouchArea(0, -40, 180, 90).Pressed().Wobbles().Sounds(Sounds.Shop.Coins).Puffs(Puff.Sparkles, 0, -60).Peeks(sleeper, 0, -90);
    }

    private static void AddTable(Stage room, float x, float y)
    {
        Piece table = room.Stand("Coral table", x, y, shadow: 60).Layers(CoralTable).Answers(Sounds.Tap.Wood);
        Surface top = table.Shelf(-112, 112, -100);
        top.Toy(Icons.TeacupWithoutHandle, Stuff.China, -76, high: 30).Says(Sounds.Food.Slurp);
        top.Food(Icons.Strawberry, -16, high: 34);
        top.Food(Icons.Shrimp, 34, high: 38);
        top.Food(Icons.Sushi, 84, high: 32);

        Piece stool = room.Stand("Sponge stool", x + 190, y - 2, shadow: 50).Layers(SpongeStool).Answers(Sounds.Tap.Cushion);
        stool.Seat(0, -80);
    }

    private static void AddTreasures(Stage room)
    {
        room.Toy(PearlNecklace, Stuff.Glass, 1296, 738).Says(Sounds.Tap.Rattle);
        room.Toy(CoralComb, Stuff.Plastic, 2500, 742);
        room.Toy(ShellHarp, Stuff.Wood, 3440, 736).Says(Sounds.Fairy.First, Sounds.Fairy.Third, Sounds.Fairy.Fifth)
            .Tapped.Puffs(Puff.Notes, 0, -80);
        room.Toy(SeaCrown, Stuff.Metal, 3580, 738).Says(Sounds.Magic.Sparkle).Tagged(SocketTagValues.CHARACTER_HAT);
        room.Toy(StarfishWand, Stuff.Wood, 3290, 738).Says(Sounds.Magic.Appear).Tapped.Puffs(Puff.Sparkles, 0, -90);
        room.Toy(BottleLetter, Stuff.Glass, 3820, 738).Says(Sounds.Tap.Glass);
    }

    private static void AddThingsOnTheSand(Stage room)
    {
        room.Scatter(
        [
            (Icons.Bucket, Stuff.Plastic, 50, Sounds.Tap.Rattle, 500, 742),
            (Icons.Seal, Stuff.Plush, 52, Sounds.Toy.Squeak, 590, 742),
            (Icons.Trumpet, Stuff.Metal, 50, Sounds.Play.Trumpet, 60, 732),
            (Icons.SoccerBall, Stuff.Ball, 46, Sounds.Tap.Boing, 690, 732),
            (Icons.RingBuoy, Stuff.Plastic, 58, Sounds.Tap.Boing, 1420, 737),
            (Icons.Dolphin, Stuff.Plush, 58, Sounds.Water.Bubbles, 1700, 742),
            (Icons.Rocket, Stuff.Plastic, 76, Sounds.Tap.Boing, 2230, 737),
            (Icons.Drum, Stuff.Wood, 56, Sounds.Door.Knock, 4400, 742),
            (Icons.Whale, Stuff.Plush, 54, Sounds.Water.Squirt, 2590, 737),
            (Icons.Robot, Stuff.Metal, 70, Sounds.Tap.Metal, 3080, 742),
            (Icons.Bell, Stuff.Metal, 50, Sounds.Bell.Desk, 3190, 737), (Icons.YoYo, Stuff.Wood, 40, Sounds.Tap.Boing, 3750, 732),
            (Icons.Squid, Stuff.Plush, 60, Sounds.Toy.Squeak, 3930, 732),
            (Icons.Guitar, Stuff.Wood, 80, Sounds.Tap.Wood, 4300, 737),
        ]);

        room.Toy(Icons.Octopus, Stuff.Plush, 3610, 700, high: 56).Doll().Says(Sounds.Toy.Squeak);
        room.Toy(ShellSpiral, Stuff.Stone, 3660, 738).Says(Sounds.Water.Bubbles);
        room.Toy(ShellPink, Stuff.Stone, 780, 744);
        room.Toy(StarfishViolet, Stuff.Stone, 1370, 744);
        room.Toy(Pictures.Garden.SandSpade, Stuff.Plastic, 450, 742);
        room.Clothing(Clothes.DivingMask, 160, 742);
    }
}
