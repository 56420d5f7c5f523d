using static Content.Pictures.Garden;

namespace Content;

/// <summary>By the kitchen door: breakfast under the parasol, the swing in the old tree, the pedal car and the sandpit.</summary>
public static class GardenPlayCorner
{
    public static void AddBackOfTheHouse(this Backdrop scenery, float x, float y) =>
        scenery.Thing("House", x, y).Layers(Pictures.Street.Cottage).BeyondLamps().AsHome();

    public static void AddPath(this Backdrop scenery, float to)
    {
        for (float x = -70; x < to; x += 480) scenery.Put(Pictures.Garden.Path, x, 646);
        scenery.Put(PathEnd, to, 646).Mirrored();
    }

    public static void AddGardenTable(this Stage room, float x, float y)
    {
        room.Stand("Parasol", x, y - 32).Shadow(60, 8)
            .Toggle(ParasolClosed, ParasolOpen, isOn: true, sound: Sounds.Door.CurtainOpen);

        Piece table = room.Stand("Garden table", x, y, shadow: 110).Layers(GardenTable).Answers(Sounds.Tap.Wood);
        Surface top = table.Shelf(-118, 118, -102);
        top.Toy(Icons.Pancakes, Stuff.Food, -84, high: 44).Tasty();
        top.Toy(Icons.Teapot, Stuff.China, 34, high: 48).Sipped();
        Piece candle = top.Toy(Icons.Candle, Stuff.Plastic, -26, high: 56).Root.Glowing();
        candle.AtNight().Shows(candle.Light(0, -46, size: 0.7f));
        top.Food(Icons.Strawberry, 98, high: 32);
    }

    public static void AddSwingTree(this Stage room, float x, float y)
    {
        Piece tree = room.Stand("Old tree", x, y, shadow: 66).BeyondLamps();
        Piece acorns = tree.Thing("Squirrel", -40, -400).Hidden();
        tree.Put(SwingTree);
        tree.SnowCap(-76, 24, -524);
        acorns.Put(Icons.Chipmunk, 0, -110).High(64);
        tree.Thing("Crown", 0, -420).TouchArea(0, 0, 300, 170).Pressed().Sounds(Sounds.Tap.Rustle).Sounds(Sounds.Animal.Mouse)
            .Puffs(Puff.Leaves).Flashes(acorns, 1.4f).Hops(acorns, height: 30);

        tree.Swing("Swing", 178, -308, hips: 218, ropes => ropes.Layers(Pictures.Garden.Swing)).Person(Cast.Lotte);
    }

    public static void AddPedalCar(this Stage room, float x, float y)
    {
        Piece car = room.Stand("Pedal car", x, y).Shadow(110, 7).Thing("Body").Layers(ToyCarBack);
        Holder seat = car.Seat(-14, -58);
        seat.Person(Cast.Wren);
        car.Put(ToyCarFront);
        Piece rear = car.Put(ToyCarWheel, -62, -21), front = car.Put(ToyCarWheel, 66, -21);
        car.TouchArea(0, -42, 230, 80).Pressed().Sounds(Sounds.Vehicle.Honk).Hops(height: 16).Spins(rear).Spins(front);
        seat.Given.Sounds(Sounds.Vehicle.Vroom).Puffs(Puff.Dust, -110, 40);
    }

    public static void AddSandpit(this Stage room, float x, float y)
    {
        Piece pit = room.Stand("Sandpit", x, y).Shadow(180, 9).Layers(SandpitBack);
        pit.Seat(-84, -50);
        Surface sand = pit.Shelf(-150, 150, -32).MadeOf(Grounds.Sand);
        sand.Toy(SandCastle, Stuff.Stone, 40).Shadowless().Says(Sounds.Playground.Dig).Tapped.Puffs(Puff.Dust, 0, -40);
        sand.Toy(SandSpade, Stuff.Plastic, 124).Shadowless().Leaning(14)
            .ReactsOver("Sand", 40, Sounds.Playground.Dig, Puff.Dust);
        pit.Lure("Sand", 0, -60, width: 280);
        pit.Put(SandpitFront).Pressed().Sounds(Sounds.Playground.Dig).Wobbles().Puffs(Puff.Dust, 0, -50);
    }
}
