using static Content.Pictures.Street;

namespace Content;

/// <summary>The school in the street, with a bell and a clock on its tower. The children's drawings on its wall move at a touch.</summary>
/// <remarks>Positions are pixels to the right and down, from the middle of the front's foot.</remarks>
internal static class StreetSchool
{
    public static void AddSchool(this Backdrop scenery)
    {
        Piece school = scenery.AddFront(StreetFronts.SCHOOL_X, School, SchoolDoorClosed);
        school.WobblesWhenTapped(Sounds.Door.Knock).LitAtNight(SchoolLights);
        school.AddEaves(left: -360, right: -130, y: -382).AddEaves(left: 130, right: 360, y: -382);
        school.AddSnowOnEdge(left: -326, right: -80, y: -462).AddSnowOnEdge(left: 80, right: 326, y: -462);
        school.AddTower();
        school.AddClassrooms();
        school.AddDrawings();
    }

    /// <summary>Adds a bell, a clock whose hand a finger can turn, and an owl that comes at night.</summary>
    private static void AddTower(this Piece school)
    {
        Piece bell = school.AddGroup("School bell", 0, -560);
        bell.Put(Icons.Bell, 0, 36).ScaledToHeight(34);
        bell.Pulled().Swings(degrees: 26, seconds: 1.6f).Sounds(Sounds.Bell.Hand).Puffs(Puff.Notes, 0, 20);

        Piece clock = school.AddGroup("Clock", 0, -455);
        clock.AddOrnament(SchoolClockHand, 0, 0);

        // The hand follows a finger that circles on the clock. A finger that only taps sets it spinning.
        clock.TouchArea(0, 0, width: 84, height: 84).TurnsWithTheFinger().Pressed().Sounds(Sounds.Clock.Chimes);
        clock.Tapped().Spins(turns: 2, seconds: 1.6f);

        Piece owl = school.AddGroup("Owl", -236, -460).Glowing(amount: 0.4f);
        owl.Put(Icons.Owl).ScaledToHeight(58);
        owl.Pressed().Wobbles().Sounds(Sounds.Animal.Owl).Hops(height: 24);
        owl.CanBePulledOut();
        school.AtNightInScenery().Shows(owl);
    }

    /// <summary>Adds what stands, swims and flies behind the windows of the two classrooms.</summary>
    private static void AddClassrooms(this Piece school)
    {
        Piece windows = school.AddGroup("Classrooms").Glowing(amount: 0.9f);
        windows.AddWare(Icons.Sunflower, -288, -196, height: 58).Swings().Sounds(Sounds.Tap.Rustle);
        windows.AddWare(Icons.TropicalFish, -180, -222, height: 44).Hops(height: 16, sideways: 14).Sounds(Sounds.Water.Bubbles)
            .Puffs(Puff.Bubbles, 0, -30);
        windows.AddWare(Icons.Butterfly, 180, -232, height: 42).Hops(height: 24, seconds: 1.2f).Sounds(Sounds.Animal.Wings);
        windows.AddWare(Icons.GlobeShowingEuropeAfrica, 288, -195, height: 60).Shakes().Sounds(Sounds.Tap.Spin);
        windows.Put(SchoolGlass);
    }

    private static void AddDrawings(this Piece school)
    {
        school.AddOrnament(SchoolDrawingHouse, -292, -44).Pressed().Wobbles().Sounds(Sounds.Bell.Door);
        school.AddOrnament(SchoolDrawingSun, -238, -120).Pressed().Spins().Sounds(Sounds.Magic.Sunrise);
        school.AddOrnament(SchoolDrawingFlower, -200, -44).Pressed().Swings().Sounds(Sounds.Magic.Grow).Puffs(Puff.Leaves, 0, -50);
        school.AddOrnament(SchoolDrawingHeart, -156, -42).Pressed().Hops(height: 20).Sounds(Sounds.Body.Kiss)
            .Puffs(Puff.Hearts, 0, -20);
        school.AddOrnament(SchoolDrawingBoat, 192, -40).Pressed().Swings(degrees: 10, seconds: 2).Sounds(Sounds.Water.Splash);
        school.AddOrnament(SchoolDrawingFish, 292, -66).Pressed().Hops(height: 30, sideways: -40, seconds: 0.9f)
            .Sounds(Sounds.Animal.Fish).Puffs(Puff.Bubbles);
        school.AddOrnament(SchoolDrawingBirds, 280, -112).Pressed().Hops(height: 60, sideways: 50, seconds: 1.4f)
            .Sounds(Sounds.Animal.Bird);
    }
}
