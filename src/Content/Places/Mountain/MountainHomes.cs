using Content.Animals;
using Content.Beauty;
using Content.Cooking;
using Content.Music;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Mountain;

namespace Content;

/// <summary>
/// Where people and animals live on the mountain: a hut with a stove, an igloo with a cuddly giant, and a fishing hole in the ice.
/// </summary>
/// <remarks>
/// Positions on a home are pixels to the right and down, from the middle of its foot. Parts are drawn in the order in which they are added.
/// </remarks>
internal static class MountainHomes
{
    private static readonly Asset<GameObject> _cocoa = Toy.Template("Cup of cocoa", () => Glassware.Mug.New().Holds(Drinks.Cocoa));

    // What may come out of the fishing hole.
    private static readonly Asset<GameObject>[] _catches =
    [
        Foods.Fish.Template("Mountain fish"),
        Toy.FoodTemplate("Lost tropical fish", Icons.TropicalFish, height: 44),
        Toy.Template("Old boot", () => Clothes.RainBoots.Left.Make().SoundsWhenTapped(Sounds.Body.Toot)),
    ];

    public static void AddMountainHomes(this Stage room)
    {
        room.AddHut(770, 606);
        room.AddIgloo(1930, 606);
        room.AddFishingHole(1900, 722);

        // Animals that wait in a line for a fish.
        room.AddToy(Penguins.Penguin, 1980, 714);
        room.AddToy(Penguins.Chick, 2028, 728);
        room.AddToy(CuddlyToys.Seal, 2100, 744);
    }

    /// <summary>Adds a hut that is open in front: a room with a stove and a laid table, and a roof on which people can sit.</summary>
    private static void AddHut(this Stage room, float x, float y)
    {
        Piece hut = room.AddFurniture("Hut", x, y, shadowRadius: 330).Layers(HutBack).IgnoredByLamps();
        Piece window = hut.AddGroup("Window", 161, -230).TouchArea(0, 0, width: 130, height: 110); // a part of the hut's picture
        window.Tapped().Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles);
        Surface floor = hut.AddShelf(left: -280, right: 280, y: -12).MadeOf(Grounds.Wood);
        hut.AddStove(-190, -20);
        hut.AddLaidTable(190, -12);
        hut.AddFleece(44, -20); // nobody stands there at first, because the hut's beam would hide their hair
        floor.AddPerson(MountainPeople.Host, -18).Holds(Glassware.Mug.New().Holds(Drinks.Cocoa));
        floor.AddToy(ToyInstruments.Accordion, 254);
        hut.AddLampInside(-262, size: 1.1f);
        hut.AddRoof();
        hut.AddChimney(149, -546);
        hut.AddGroup("Lantern", 300, -286).AddLamp(LanternOff, LanternOn, lightX: 0, lightY: -30, isOn: true, lightSize: 0.6f);
    }

    private static void AddLaidTable(this Piece hut, float x, float y)
    {
        Piece table = hut.AddGroup("Table", x, y).Layers(HutTable);
        Surface top = table.AddShelf(left: -84, right: 84, y: -90);
        top.AddToy(Glassware.Mug, -56).Holds(Drinks.Cocoa);
        top.AddToy(Glassware.Mug, -4).Holds(Drinks.Cocoa);
        top.AddToy(Foods.Cookie, 54);
    }

    /// <summary>Adds the hut's front with the roof. On the edge of the roof, things can lie and two people can sit.</summary>
    private static void AddRoof(this Piece hut)
    {
        Piece front = hut.Put(HutFront).IgnoredByLamps().TouchArea(0, -440, width: 300, height: 90); // only the roof takes touches
        front.Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Puffs(Toys.Snowmen.Snow, 0, -560);

        hut.AddShelf(left: -290, right: 290, y: -392).MadeOf(Grounds.Snow);
        hut.AddSeat(-150, -380, width: 200);
        hut.AddSeat(150, -380, width: 200);
    }

    /// <summary>Adds steam and a touch area to the chimney, which is a part of the roof's picture.</summary>
    private static void AddChimney(this Piece hut, float x, float y)
    {
        hut.Always().Streams(Puff.Steam, x, y - 38);
        Piece chimney = hut.AddGroup("Chimney", x, y).TouchArea(0, 0, width: 90, height: 90);
        chimney.Pressed().Sounds(Sounds.Body.Toot).Puffs(Puff.Hearts, 0, -40);
    }

    /// <summary>Adds a stove with a fire behind its door, and a pot on it that gives a cup of cocoa at each touch.</summary>
    private static void AddStove(this Piece hut, float x, float y)
    {
        Piece stove = hut.AddGroup("Stove", x, y).Layers(StoveBack);
        stove.Put(StoveLogs, 0, -46);
        stove.TouchArea(0, -260, width: 120, height: 90).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece fire = stove.AddGroup("Fire", 0, -52).Glowing();
        Piece flame = fire.Put(StoveFire1);
        stove.Always().Animates(flame, secondsEach: 0.15f, StoveFire1, StoveFire2, StoveFire3);
        fire.TouchArea(0, -30, width: 80, height: 80).Pressed().Wobbles(flame).Sounds(Sounds.House.Ignite).Puffs(Puff.Sparkles, 0, -50);

        Piece shut = stove.Put(StoveDoorClosed);
        Piece open = stove.Put(StoveDoorOpen);
        stove.AddSwitch(isOn: true).FlippedBy(shut, open).Opens(shut, open, DoorSounds.Cupboard).Shows(fire)
            .Shows(stove.AddLight(0, -80, size: 0.6f));

        Piece pot = stove.AddGroup("Cocoa pot", -30, -200);
        pot.Put(CocoaPot);
        pot.Always().Streams(Puff.Steam, 0, -50);
        pot.Dispenses(_cocoa).Wobbles().Sounds(Sounds.Water.Bubbles);

        // The pot takes only food. Cups that are put down there stand in front of it.
        Holder cocoa = pot.AddContainer(0, -26, width: 80).TakesOnly(SocketTagValues.CONSUME_FOOD);
        cocoa.GivenByFinger.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -20);
        pot.Put(CocoaPotFront);
        stove.AddShelf(left: -64, right: 64, y: -200);
    }

    /// <summary>Adds an igloo whose front opens at a touch. Inside there are a bed of ice, a table and a cuddly giant.</summary>
    private static void AddIgloo(this Stage room, float x, float y)
    {
        Piece igloo = room.AddFurniture("Igloo", x, y, shadowRadius: 280).IgnoredByLamps();
        Piece inside = igloo.AddGroup("Inside").Layers(IglooBack);
        Surface floor = inside.AddShelf(left: -220, right: 220, y: -8).MadeOf(Grounds.Snow);
        Piece bed = inside.AddGroup("Ice bed", -10, -14).Layers(IceBedBack);
        Holder berth = bed.AddBed(-66, -66, length: 200).ForChildren().HidesBelow(54); // or the giant's long arms would stick out
        bed.Layers(IceBedFront).WobblesWhenPressed(Sounds.Tap.Glass);
        bed.AddBedside(berth);
        Piece table = inside.AddGroup("Ice table", 176, -6).Layers(IceTable);
        table.AddShelf(left: -56, right: 56, y: -60).AddToy(Foods.Fish, 0);
        floor.AddToy(NewCuddlyGiant(), 96);
        inside.AddLampInside(-200, size: 0.72f);

        // The front opens and shuts at a touch. Somebody can sit on top of it.
        Piece open = igloo.Put(IglooFrontOpen).TouchArea(0, -290, width: 300, height: 90);
        Piece shut = igloo.Put(IglooFrontClosed);
        igloo.AddChair(0, -326, width: 200);
        igloo.AddSwitch(isOn: true).FlippedBy(shut, open).Opens(shut, open, new DoorSounds(Sounds.Mountain.SnowSplat)).Shows(inside);
    }

    /// <summary>Makes a cuddly giant, who stands up and waves at a tap.</summary>
    private static Toy NewCuddlyGiant()
    {
        const float WAVING_SECONDS = 1.4f;

        (Toy giant, (Piece sitting, Piece waving)) = Toy.WithParts("Cuddly giant", Stuff.Plush, look =>
            (look.Put(YetiSitting).Scaled(0.8f), look.Put(YetiWaving).Scaled(0.8f)));
        giant.SoundsWhenTapped(Sounds.Mountain.Yeti).Bulky().BehavesLikeDoll().KeptOutOf(Tags.Washing);
        waving.Hidden();
        Moment tapped = giant.Tapped.Puffs(Puff.Hearts, 0, -190).Hides(sitting).Shows(waving);
        tapped.After(WAVING_SECONDS).Hides(waving).Shows(sitting);
        return giant;
    }

    /// <summary>Adds a hole in the ice. A touch, or a fishing rod that is held over it, fetches something out of the water.</summary>
    private static void AddFishingHole(this Stage room, float x, float y)
    {
        Piece hole = room.AddFurniture("Fishing hole", x, y).Layers(FishingHole);
        hole.Dispenses(_catches).Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -10);

        // Notices a fishing rod. Then a catch falls beside the hole.
        Holder line = hole.AddHoverZone("Line", Board.Box(0, -30, width: 170, height: 140), FishingGear.AnglingTag);
        Moment caught = line.HeldOver.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
        caught.Does(hole.AddGroup("Catch").AddOutlet(110, -90, _catches).SpawnItem);

        // People who are let go over the hole swim in it: only what is above the water shows.
        Piece middle = hole.AddGroup("Water", 0, 30);
        Holder water = new Holder(middle, Board.Box(0, -24, width: 120, height: 60), Tags.Sitting).RequiresExactAim().HidesBelow(-26);
        water.GivenByFinger.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);

        room.AddToy(FishingGear.Pole, x - 146, y + 6);
        room.AddToy(FishingGear.Bucket, x - 80, y + 16).Inside.AddToy(Foods.Fish, height: 54);
    }
}
