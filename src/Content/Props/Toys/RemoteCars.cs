using static Content.Pictures.Home;

namespace Content.Toys;

/// <summary>
/// A toy car with a remote control, which a tap on the car takes out. <see cref="RemoteControlledToy"/> drives the car, even up the wall.
/// </summary>
public static class RemoteCars
{
    public static void AddRemoteCar(this Stage room, float x, float y)
    {
        Piece[] wheels = []; // set while the toy adds its pictures
        Toy car = room.AddToy("Remote-controlled car", Stuff.Plastic, x, y, look =>
        {
            wheels = [look.Put(RemoteCarWheel, -44, -17), look.Put(RemoteCarWheel, 44, -17)];
            look.Put(RemoteCar);
        }).Mirrored().SoundsWhenTapped(Sounds.Vehicle.Honk).CarriesADoll();

        RemoteControlledToy driving = car.Root.Add<RemoteControlledToy>();
        driving.audioClip = Sounds.Vehicle.CarEngine;
        driving.speed = 0.36f; // the square of this is how many units the car moves in each frame
        driving.zRotationOnMove = 4; // degrees that the car leans
        Switch isDriving = car.Root.AddSwitch();
        foreach (Piece wheel in wheels) isDriving.Spins(wheel, secondsPerTurn: 0.4f);
        car.Root.AddRemoteControl(isDriving);
    }

    /// <summary>Adds the remote control, which is hidden until a tap on the car shows it in the corner of the view.</summary>
    /// <param name="isDriving">Is on while a finger holds one of the four buttons.</param>
    private static void AddRemoteControl(this Piece car, Switch isDriving)
    {
        const int ORDER = 32100; // sorting order in front of the car, which RemoteControlledToy draws at 32000 while it is driven

        Piece pad = car.AddGroup("Remote control").Scaled(0.84f).Glowing();
        SortingGroup group = pad.GetOrAdd<SortingGroup>();
        group.SortingLayerId = SortingLayers.DRAGGABLE;
        group.SortingOrder = ORDER;
        Piece body = pad.Put(RemotePad);
        pad.KeepsRoomFromSliding();

        RemoteControl remote = pad.Add<RemoteControl>();
        remote.mainCameraPos = new(3.3f, -2.2f); // units from the middle of the view: its lower right corner
        remote.spriteRenderer = body.Renderer;
        remote.clickSound = Sounds.Switch.Button;
        remote.left = AddButton(RemoteLeft, RemoteLeftPressed, -76, 14);
        remote.right = AddButton(RemoteRight, RemoteRightPressed, 76, 14);
        remote.up = AddButton(RemoteUp, RemoteUpPressed, 0, -40);
        remote.down = AddButton(RemoteDown, RemoteDownPressed, 0, 68);
        pad.MarkedAsOverlay().Hidden();

        Clickable AddButton(Picture up, Picture down, float x, float y)
        {
            Piece button = pad.AddHeldButton(up, down, x, y, isDriving);
            button.Pressed().Does(remote.PlayClickSound);
            return button.Clickable;
        }
    }
}
