using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>A sleepy turtle to ride on, and a small fish that plays hide-and-seek behind it.</summary>
public static class Turtles
{
    private const float SECONDS_PER_PICTURE = 0.1f; // while the fish ducks

    // Where the fish pops up, in pixels from the turtle's foot.
    private static readonly (float X, float Y)[] _spots = [(-84, -92), (-32, -126), (20, -130), (72, -104), (-112, -50)];

    /// <summary>
    /// Adds the fish, at the position of the turtle. It belongs to the scenery, which isn't saved, because it begins its game anew at each
    /// visit.
    /// </summary>
    public static void AddHideAndSeek(this Backdrop scenery, float x, float y)
    {
        Piece game = scenery.AddGroup("Hide-and-seek", x, y).DrawnAsIfAtY(y - 2);
        Piece fish = game.Put(PopFish1).TouchDisc(width: 90);
        fish.AddFrameAnimation(SECONDS_PER_PICTURE, PopFish1, PopFish2, PopFish3, PopFish4);
        fish.Pulled().Sounds(Sounds.Voice.Baby.Giggle).Wobbles();

        CorvelleFirstTurtle turtle = game.Add<CorvelleFirstTurtle>();
        turtle.fish = fish.GameObject;
        turtle.positionsToSpawn = [.. _spots.Select(spot => game.Transform.ToWorld(game.ToLocalUnits(spot.X, spot.Y)).WithZ(0))];
    }

    /// <summary>Adds the turtle. It wakes up for a while when it is touched.</summary>
    public static void AddTurtle(this Stage room, float x, float y)
    {
        Piece turtle = room.AddFurniture("Turtle", x, y, shadowRadius: 140);
        Piece asleep = turtle.Put(TurtleAsleep);
        Piece awake = turtle.Put(TurtleAwake);
        turtle.AddChair(-20, -104, width: 180).GivenByFinger.Sounds(Sounds.SeaBed.Turtle);
        Switch isAwake = turtle.AddSwitch().Hides(asleep).Shows(awake);
        isAwake.TurnsOffAfter(seconds: 6);
        turtle.Eats().TouchArea(10, -56, width: 280, height: 110).Pressed().TurnsOn(isAwake).Wobbles().Sounds(Sounds.SeaBed.Turtle)
            .Puffs(Puff.Bubbles, 120, -90);
    }
}
