using static Content.Pictures.Playroom;

namespace Content.Toys;

/// <summary>A toy robot. At a tap it lifts its arms, shakes its head, and says something.</summary>
public static class Robots
{
    public static void AddRobot(this Stage room, float x, float y)
    {
        // These are set while the toy adds its pictures, from back to front.
        Piece leftArm = null!;
        Piece rightArm = null!;
        Piece head = null!;
        Toy robot = room.AddToy("Robot", Stuff.Metal, x, y, look =>
        {
            leftArm = look.AddGroup("Left arm", -31, -58);
            rightArm = look.AddGroup("Right arm", 31, -58);
            rightArm.Put(RobotArm);
            leftArm.Put(RobotArm).Mirrored();
            head = look.Layers(RobotBody).Put(RobotHead, 0, -75);
        });
        DataHolderAudio phrases = head.Add<DataHolderAudio>();
        phrases.values = [.. Sounds.Toy.RobotPhrases.Clips()];
        robot.SoundsWhenTapped(Sounds.Switch.Button);
        robot.Tapped.Swings(head).Swings(leftArm, degrees: -110).Swings(rightArm, degrees: 110);
        robot.Tapped.Event.WireCall(() => phrases.PlayRandom(1, is3D: true, lockIt: false));
    }
}
