using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>Where one gets wet: the shower, the bath with its toys, mat and shelf, and the dolphin outside.</summary>
internal static class BathroomBathing
{
    private static readonly Puff _foam =
        new("Foam", new(Bubble1, Bubble2, Bubble3) { Count = 9, Size = 0.5f, Seconds = 2.4f, Speed = 1.1f, Fan = 55 });

    public static void AddShower(this Stage room, float x, float y)
    {
        Piece shower = room.Stand("Shower", x, y, shadow: 130);
        Piece head = shower.Put(ShowerHead, -48, -276);
        shower.Put(ShowerTray).Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -16);

        Piece water = shower.Thing("Water", 20, -462).Unmeasured(), rain = water.Thing("Rain");
        Switch running = shower.Switch().FlippedBy(head).Shows(water).Loops(Sounds.Water.Shower, volume: 0.6f);
        for (int i = 0; i < 4; i++)
            running.Flickers(rain.Put(ShowerWater, 0, i * 106), 0.09f, ShowerWater, ShowerWater2, ShowerWater3);
        running.Streams(Puff.Drops, 20, -20, perSecond: 8).Streams(Puff.Steam, 20, -330, perSecond: 1);
        head.Pressed().Wobbles().Sounds(Sounds.Switch.Knob);

        shower.Shelf(-104, 104, -16).MadeOf(Grounds.Water);
        shower.Footing(20, -16).Sounding(Sounds.Water.Splash).Person(Cast.Kofi with { Wears = [] });
        shower.Thing("Rail", 0, -344).Curtain();
    }

    public static void AddBath(this Stage room, float x, float y)
    {
        Piece bath = room.Stand("Bath", x, y, shadow: 200).Layers(BathBack);
        bath.AddBathSeat(-66);
        bath.AddBathSeat(70).Person(Cast.Hattie);

        Piece foam = bath.Layers(BathWater).Thing("Foam", 0, -120);
        foam.Put(BathFoam, 0, 120);
        Surface water = bath.Shelf(-150, 176, -128).MadeOf(Grounds.Water);
        water.Landed.Wobbles(foam).Puffs(_foam);
        water.Toy(DuckClean, Stuff.Plastic, -92).Named("Duck").GetsDirty(DuckDirty).Says(Sounds.Toy.Squeak).Shadowless()
            .Tapped.Hops();
        water.Toy(ToyBoat, Stuff.Plastic, 164).Shadowless().Says(Sounds.Vehicle.Honk).Tapped.Swings();
        bath.AddTap(-178, -132, fall: 0.3f);

        // A tap on the tub, and a whale comes up for air.
        Piece whale = bath.Thing("Whale", -30, -20);
        whale.Put(Icons.SpoutingWhale).High(92).Unmeasured();
        Switch surfaced = bath.Switch().Moves(whale, 0, -88, seconds: 0.5f);
        bath.Put(BathFront).Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(_foam, 0, -150).TurnsOn(surfaced)
            .After(0.5f).Sounds(Sounds.Water.Spray).Puffs(Puff.Drops, -40, -200).After(1.2f).TurnsOff(surfaced);
    }

    /// <summary>With what was dropped on the way into the water.</summary>
    public static void AddBathMat(this Stage room, float x)
    {
        room.Rug(BathMat, x, 712);
        room.Towel(x, 716);
        room.Toy(Icons.Octopus, Stuff.Plastic, x + 200, 722, high: 56).Says(Sounds.Water.Squirt).Tapped.Puffs(Puff.Drops, 0, -40);
        room.Clothing(Clothes.DivingMask, x - 220, 716);
        room.Clothing(Clothes.Sandals, x - 480, 690);
    }

    /// <summary>A knock at the porthole, and it leaps out of the sea.</summary>
    public static void AddDolphin(this Stage room, float x, float y)
    {
        Piece porthole = room.Thing("Porthole", x, y).TouchArea(0, 0, 170, 170);
        Piece dolphin = porthole.Thing("Dolphin", -20, 58);
        dolphin.Put(Icons.Dolphin).High(58);
        porthole.Pressed().Flashes(dolphin, seconds: 1).Hops(dolphin, height: 50, seconds: 1).Sounds(Sounds.Toy.Squeak)
            .After(0.9f).Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, -20, 44);
    }

    /// <summary>A touch lets it run for a moment.</summary>
    /// <param name="fall">How far the water falls, in units.</param>
    public static void AddTap(this Piece furniture, float x, float y, float fall)
    {
        Piece water = furniture.Put(TapWater, x + 40, y - 30).Scaled(1, fall);
        furniture.Put(Tap, x, y).Pressed().Wobbles().Sounds(Sounds.Water.Fill).Flashes(water, seconds: 1.4f);
    }

    private static void Shampoo(this ToyHolder holder, float x, Color label) =>
        holder.Toy("Shampoo", Stuff.Plastic, x, 0, bottle =>
        {
            bottle.Put(ShampooBottle).Scaled(0.8f);
            bottle.Put(ShampooLabel).Scaled(0.8f).Tinted(label);
        }).WashesHair(_foam).Says(Sounds.Water.Squirt).Tapped.Puffs(_foam, 10, -60);

    private static Holder AddBathSeat(this Piece bath, float x)
    {
        Holder seat = bath.Seat(x, -96, width: 136).Sounding(Sounds.Water.Splash);
        seat.Given.Puffs(_foam, 0, -60).Puffs(Puff.Drops, 0, -50);
        return seat;
    }

    public static void AddBathShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.Thing("Bath shelf", x, y).Layers(Pictures.LivingRoom.ShelfLong).Answers(Sounds.Tap.Wood)
            .Shelf(-120, 120, -3);
        shelf.Shampoo(-100, Color.Hex(0xf47fb0));
        shelf.Shampoo(-56, Color.Hex(0x6fc07a));
        shelf.Toy(Icons.Turtle, Stuff.Plastic, 2, high: 40).Says(Sounds.Toy.Clockwork)
            .Tapped.Hops(height: 4, sideways: -30, seconds: 1.2f);
        shelf.Toy(Icons.Crab, Stuff.Plastic, 58, high: 40).Says(Sounds.Tap.Rattle).Tapped.Hops(height: 6, sideways: 14);
        shelf.Toy(Icons.TropicalFish, Stuff.Plastic, 106, high: 40).Says(Sounds.Animal.Fish).Tapped.Puffs(Puff.Bubbles, -20, -20);
    }

    // The drawn-back picture is as wide as the rail, but only its cloth may take a finger.
    private static void Curtain(this Piece rail)
    {
        Piece open = rail.Put(ShowerCurtainOpen).TouchArea(-90, 165, 60, 340), closed = rail.Put(ShowerCurtainClosed);
        rail.Switch().FlippedBy(open, closed).Opens(open, closed, DoorSounds.Curtain.Reversed);
    }
}
