using Content.Animals;
using Content.Beauty;
using Content.Cooking;
using Content.Music;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Mountain;

namespace Content;

/// <summary>The hut with its stove, the igloo, and who lives there.</summary>
internal static class MountainHomes
{
    private const float HUT = 770;
    private const float IGLOO = 1930;
    private const float GROUND = 606;
    private const float WAVES_FOR = 1.4f; // seconds

    private static readonly Asset<GameObject> _cocoa = Toy.Template("Cup of cocoa", () => Glassware.Mug.New().Holds(Drinks.Cocoa));

    // One never knows what bites.
    private static readonly Asset<GameObject> _fish = Foods.Fish.Template("Mountain fish");
    private static readonly Asset<GameObject> _tropicalFish = Toy.FoodTemplate("Lost tropical fish", Icons.TropicalFish, high: 44);
    private static readonly Asset<GameObject> _boot = Toy.Template("Old boot", () => Clothes.RainBoots.Left.Make().Says(Sounds.Body.Toot));

    public static void AddMountainHomes(this Stage room)
    {
        room.AddHut(HUT, GROUND);
        room.AddIgloo(IGLOO, GROUND);
        room.AddFishingHole(1900, 722);

        // They wait in a line for a fish.
        room.Toy(Penguins.Penguin, 1980, 714);
        room.Toy(Penguins.Chick, 2028, 728);
        room.Toy(CuddlyToys.Seal, 2100, 744);
    }

    private static void AddHut(this Stage room, float x, float y)
    {
        Piece hut = room.Stand("Hut", x, y, shadow: 330).Layers(HutBack).BeyondLamps();
        hut.Thing("Window", 161, -230).TouchArea(0, 0, 130, 110).Tapped().Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles);
        Surface floor = hut.Shelf(-280, 280, -12).MadeOf(Grounds.Wood);
        hut.AddStove(-190, -20);

        Piece table = hut.Thing("Table", 190, -12).Layers(HutTable);
        Surface top = table.Shelf(-84, 84, -90);
        top.Toy(Glassware.Mug, -56).Holds(Drinks.Cocoa);
        top.Toy(Glassware.Mug, -4).Holds(Drinks.Cocoa);
        top.Toy(Foods.Cookie, 54);

        hut.AddFleece(44, -20); // nobody stands on it at first: the beam would cut off their hair
        floor.Person(MountainPeople.Host, -18).Holds(Glassware.Mug.New().Holds(Drinks.Cocoa));
        floor.Toy(ToyInstruments.Accordion, 254);
        hut.LampInside(-262, size: 1.1f);
        Piece frame = hut.Put(HutFront).BeyondLamps();
        frame.TouchArea(0, -440, 300, 90).Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Puffs(Toys.Snowmen.Snow, 0, -560);
        hut.Shelf(-290, 290, -392).MadeOf(Grounds.Snow); // the edge of its roof
        foreach (int side in new int[] { -1, 1 }) hut.Seat(side * 150, -380, width: 200);
        hut.Always().Streams(Puff.Steam, 149, -584);
        hut.Thing("Chimney", 149, -546).TouchArea(0, 0, 90, 90).Pressed().Sounds(Sounds.Body.Toot).Puffs(Puff.Hearts, 0, -40);
        hut.Thing("Lantern", 300, -286).Lamp(LanternOff, LanternOn, 0, -30, isOn: true, glow: 0.6f);
    }

    // Its pot never runs out of cocoa.
    private static void AddStove(this Piece hut, float x, float y)
    {
        Piece stove = hut.Thing("Stove", x, y).Layers(StoveBack);
        stove.Put(StoveLogs, 0, -46);
        stove.TouchArea(0, -260, 120, 90).Answers(Sounds.Tap.Metal);
        Piece fire = stove.Thing("Fire", 0, -52).Glowing();
        Piece flame = fire.Put(StoveFire1);
        stove.Always().Flickers(flame, secondsEach: 0.15f, StoveFire1, StoveFire2, StoveFire3);
        fire.TouchArea(0, -30, 80, 80).Pressed().Wobbles(flame).Sounds(Sounds.House.Ignite).Puffs(Puff.Sparkles, 0, -50);

        Piece shut = stove.Put(StoveDoorClosed);
        Piece ajar = stove.Put(StoveDoorOpen);
        stove.Switch(isOn: true).FlippedBy(shut, ajar).Opens(shut, ajar, DoorSounds.Cupboard).Shows(fire)
            .Shows(stove.Light(0, -80, size: 0.6f));

        Piece pot = stove.Thing("Cocoa pot", -30, -200);
        pot.Put(CocoaPot);
        pot.Always().Streams(Puff.Steam, 0, -50);
        pot.Dispenses(_cocoa).Wobbles().Sounds(Sounds.Water.Bubbles);
        Holder cocoa = pot.Container(0, -26, width: 80).Taking(SocketTagValues.CONSUME_FOOD); // cups stand before it
        cocoa.Given.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -20);
        pot.Put(CocoaPotFront);
        stove.Shelf(-64, 64, -200);
    }

    private static void AddIgloo(this Stage room, float x, float y)
    {
        Piece igloo = room.Stand("Igloo", x, y, shadow: 280).BeyondLamps();
        Piece inside = igloo.Thing("Inside").Layers(IglooBack);
        Surface floor = inside.Shelf(-220, 220, -8).MadeOf(Grounds.Snow);
        Piece bed = inside.Thing("Ice bed", -10, -14).Layers(IceBedBack);
        Holder berth = bed.Bed(-66, -66, length: 200).ForChildren().EndsBelow(54); // the giant has long arms
        bed.Layers(IceBedFront).Answers(Sounds.Tap.Glass);
        bed.Bedside(berth);
        Piece table = inside.Thing("Ice table", 176, -6).Layers(IceTable);
        table.Shelf(-56, 56, -60).Toy(Foods.Fish, 0);
        floor.Take(NewYeti(), 96);
        inside.LampInside(-200, size: 0.72f);

        Piece open = igloo.Put(IglooFrontOpen).TouchArea(0, -290, 300, 90);
        Piece closed = igloo.Put(IglooFrontClosed);
        igloo.Chair(0, -326, width: 200);
        igloo.Switch(isOn: true).FlippedBy(open, closed).Opens(closed, open, new(Sounds.Mountain.Splat, Sounds.Mountain.Splat))
            .Shows(inside);
    }

    /// <summary>A cuddly giant, who gets up, waves and chuckles. He sits wherever there is a seat.</summary>
    private static Toy NewYeti()
    {
        Piece sits = null!;
        Piece waves = null!;
        Toy yeti = new Toy("Cuddly giant", Stuff.Plush, look =>
        {
            sits = look.Put(YetiSitting).Scaled(0.8f);
            waves = look.Put(YetiWaving).Scaled(0.8f);
        }).Says(Sounds.Mountain.Yeti).Bulky().Doll().Untagged(Tags.Washing);
        waves.Hidden();
        yeti.Tapped.Puffs(Puff.Hearts, 0, -190).Hides(sits).Shows(waves).After(WAVES_FOR).Hides(waves).Shows(sits);
        return yeti;
    }

    private static void AddFishingHole(this Stage room, float x, float y)
    {
        Piece hole = room.Stand("Fishing hole", x, y).Layers(FishingHole);
        hole.Dispenses(_fish, _tropicalFish, _boot).Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -10);
        hole.Feeler("Line", Board.Box(0, -30, 170, 140), FishingGear.Angling).Entered.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops)
            .Does(hole.Thing("Catch").Outlet(110, -90, _fish, _tropicalFish, _boot).SpawnItem);

        // Whoever is let go over it swims, and shows above the water.
        Holder water = new Holder(hole.Thing("Water", 0, 30), Board.Box(0, -24, 120, 60), Tags.Sitting).Choosy().EndsBelow(-26);
        water.Given.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);

        room.Toy(FishingGear.Pole, x - 146, y + 6);
        room.Toy(FishingGear.Bucket, x - 80, y + 16).Inside.Toy(Foods.Fish, high: 54);
    }
}
