using Content.Games;
using static Content.Pictures.Mountain;

namespace Content.Rides;

/// <summary>An ice rink. Two people skate in a circle in its middle, and there is room for others on the ice, and a goal.</summary>
public static class IceRinks
{
    private const float CIRCLE_RADIUS = 130; // pixels

    // The goal, in pixels from the middle of the rink's foot.
    private const float GOAL_X = 238;
    private const float GOAL_Y = -56;

    /// <summary>Adds the rink by the middle of its foot.</summary>
    /// <returns>The two skaters' places, and the ice.</returns>
    public static (Holder Left, Holder Right, Surface Ice) AddIceRink(this Stage room, float x, float y)
    {
        Piece rink = room.AddFurniture("Ice rink", x, y, shadowRadius: 280).Layers(RinkBack);
        Piece goal = rink.Put(IceGoalBack, GOAL_X, GOAL_Y);
        rink.AddGoal("Goal", GOAL_X, GOAL_Y, goal.Outline); // notices balls
        goal.Pressed().Wobbles().Sounds(Sounds.Magic.Success).Puffs(Puff.Confetti, 0, -54);

        Piece centre = rink.AddGroup("Skaters", 0, -34);
        Switch skating = rink.AddRideSwitch().Loops(Sounds.Mountain.Gliding); // goes off by itself after a while
        Holder left = centre.AddCirclingPlace("Left", -CIRCLE_RADIUS, skating).AddFoothold(0, 0);
        Holder right = centre.AddCirclingPlace("Right", CIRCLE_RADIUS, skating).AddFoothold(0, 0);
        left.GivenByFinger.TurnsOn(skating);
        right.GivenByFinger.TurnsOn(skating);

        Surface ice = rink.AddShelf(left: -270, right: 270, y: -20);
        rink.Put(RinkFront).TouchArea(0, 10, width: 560, height: 50).Pressed().Sounds(Sounds.Tap.Spin).TurnsOn(skating);
        return (left, right, ice);
    }
}
