using static Content.Pictures.Garden;

namespace Content;

/// <summary>A hot afternoon on the lawn: the washing, the paddling pool, the lounger with its fan, and toys.</summary>
internal static class GardenLawn
{
    private const float WIND_FORCE = 9;
    private const float FAN_SPEED = 1000, FAN_TORQUE = 3; // degrees a second; newton metres

    public static void AddWashingLine(this Stage room, float x, float y)
    {
        Piece line = room.Stand("Washing line", x, y).Shadow(230, 7).Layers(ClothesLine).Answers(Sounds.Tap.Jiggle);

        // Somebody hides behind the sheet.
        Piece cat = line.Put(Icons.CatFace, -98, -160).High(70);
        line.Put(BedSheet, -98, -252).Pressed().Swings(degrees: 9).Sounds(Sounds.Weather.Gust).Peeks(cat, 0, -82)
            .After(0.3f).Sounds(Sounds.Animal.Cat);

        line.Hook(52, -244).Clothing(Clothes.Tee.In(0x6fbf5a));
        line.Hook(156, -248).Clothing(Clothes.DuckSuit);
        foreach ((float pegX, float pegY) in new[] { (-160, -253), (-34, -248), (52, -248), (156, -252) })
            line.Put(ClothesPeg, pegX, pegY);
    }

    public static void AddPaddlingPool(this Stage room, float x, float y)
    {
        Piece pool = room.Stand("Paddling pool", x, y, shadow: 170).Layers(PaddlingPoolBack);

        // Longer legs than a baby's would come out under the pool: the others sit on its rim.
        pool.Thing("Rim").Seat(70, -76, width: 180).Sounding(Sounds.Water.Splash).Given.Puffs(Puff.Drops, 0, 40);
        Holder bather = pool.Thing("Water").Seat(-44, -36, width: 160).Sounding(Sounds.Water.Splash)
            .Taking(SocketTagValues.AREA_CHARACTER_SITTING_BABY, SocketTagValues.AREA_PET_SITTING);
        bather.Given.Puffs(Puff.Drops);
        bather.Person(Cast.Otto);
        Surface water = pool.Shelf(-140, 140, -40).MadeOf(Grounds.Water);
        water.Toy(Icons.Duck, Stuff.Plastic, 96, high: 48).Shadowless().Says(Sounds.Animal.Duck);
        water.Toy(Icons.Sailboat, Stuff.Wood, -126, high: 62).Shadowless();
        pool.Put(PaddlingPoolFront).TouchArea(0, -14, 320, 50)
            .Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -50);
    }

    public static void AddLounger(this Stage room, float x, float y)
    {
        Piece lounger = room.Stand("Sun lounger", x, y, shadow: 190).Layers(SunLounger);
        lounger.Seat(-30, -74, width: 280).Person(Cast.Amir)
            .Holds(Toy.Loose(Icons.TropicalDrink, Stuff.Glass, high: 58).Sipped());
        lounger.TouchArea(0, -50, 360, 90).Answers(Sounds.Tap.Spring);
        room.Toy(Icons.OpenBook, Stuff.Book, x + 120, y + 44, high: 40);
    }

    /// <summary>Its wind carries off what falls through it, and a toy car will not roll against it.</summary>
    public static void AddGardenFan(this Stage room, float x, float y)
    {
        Piece fan = room.Stand("Fan", x, y, shadow: 44).Layers(FanBody);
        Piece blades = fan.Put(FanBlades, 0, -150);
        Piece cage = fan.Put(FanCage, 0, -150);
        Switch blowing = fan.Switch();
        fan.Pressed().Flips(blowing).Sounds(Sounds.Switch.Button).Wobbles(cage);

        Piece wind = room.Thing("Wind", x, y);
        wind.GameObject.AddTrigger(Board.Box(-190, -50, 340, 400)).UsedByEffector = true;
        AreaEffector2D push = wind.Add<AreaEffector2D>();
        (push.ForceAngle, push.ForceMagnitude) = (180, WIND_FORCE);
        blowing.Loops(Sounds.Kitchen.Fan).Streams(Puff.Leaves, -70, -150).Shows(wind);
        blowing.Drives(blades);
    }

    public static void AddWhatLiesInTheGrass(this Stage room)
    {
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1060, 730, high: 56);
        room.Toy(Icons.RacingCar, Stuff.Metal, 120, 690, high: 40).Says(Sounds.Vehicle.Vroom).Rolls();
        room.Toy(Icons.Snail, Stuff.Plastic, 1500, 740, high: 38).Says(Sounds.Toy.WhistleDown);
        room.Toy(Icons.Rabbit, Stuff.Plush, 3090, 745, high: 66).Tapped.Hops();
        room.Food(Icons.Mushroom, 4020, 735, high: 44);
    }

    // A real motor: the blades gather speed, and run on for a while when it is off.
    private static void Drives(this Switch power, Piece blades)
    {
        blades.Add<Rigidbody2D>().AngularDrag = 1.2f;
        blades.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // nothing lands on them
        blades.Add<CircleCollider2D>().Radius = 0.4f;
        HingeJoint2D motor = blades.Add<HingeJoint2D>();
        (motor.MotorSpeed, motor.MaxMotorTorque) = (FAN_SPEED, FAN_TORQUE);
        power.TurnedOn.Event.WireSet(() => motor.UseMotor, true);
        power.TurnedOff.Event.WireSet(() => motor.UseMotor, false);
    }
}
