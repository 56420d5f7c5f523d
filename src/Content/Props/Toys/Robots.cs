using static Content.Pictures.Playroom;

namespace Content.Toys;

/// <summary>A robot that waves at a tap, and never says the same thing twice running.</summary>
public static class Robots
{
    public static void AddRobot(this Stage room, float x, float y)
    {
        Piece left = null!;
        Piece right = null!;
        Piece head = null!;
        Toy robot = room.Toy("Robot", Stuff.Metal, x, y, look =>
        {
            left = look.Thing("Left arm", -31, -58);
            right = look.Thing("Right arm", 31, -58).Layers(RobotArm);
            left.Put(RobotArm).Mirrored();
            head = look.Layers(RobotBody).Put(RobotHead, 0, -75);
        });
        DataHolderAudio phrases = head.Add<DataHolderAudio>();
        phrases.values = [.. Sounds.Toy.RobotPhrases.Clips()];
        robot.Says(Sounds.Switch.Button).Tapped.Swings(head).Swings(left, degrees: -110).Swings(right, degrees: 110)
            .Event.WireCall(() => phrases.PlayRandom(1, is3D: true, lockIt: false));
    }
}
