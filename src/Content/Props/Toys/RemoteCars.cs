using static Content.Pictures.Home;

namespace Content.Toys;

/// <summary>A toy car with a remote control, which a tap on the car takes out. The car can be driven up the wall as well.</summary>
public static class RemoteCars
{
    public static void AddRemoteCar(this Stage room, float x, float y)
    {
        Piece[] wheels = [];
        Toy car = room.AddToy("Remote-controlled car", Stuff.Plastic, x, y, look =>
        {
            wheels = [look.Put(RemoteCarWheel, -44, -17), look.Put(RemoteCarWheel, 44, -17)];
            look.Put(RemoteCar);
        }).Mirrored().SoundsWhenTapped(Sounds.Vehicle.Honk).CarriesADoll();

        RemoteControlledToy driving = car.Root.Add<RemoteControlledToy>();
        driving.audioClip = Sounds.Vehicle.CarEngine;
        driving.speed = 0.36f;
        driving.zRotationOnMove = 4;
        Switch isDriving = car.Root.AddSwitch();
        foreach (Piece wheel in wheels) isDriving.Spins(wheel, secondsPerTurn: 0.4f);
        car.Root.AddRemoteControl(isDriving);
    }

    /// <param name="isDriving">Is on while a finger holds one of the four buttons.</param>
    private static void AddRemoteControl(this Piece car, Switch isDriving)
    {
        const int ORDER = 32100; // sorting order in front of the car, which is in front of everything else while it is driven

        Piece pad = car.AddGroup("Remote control").Scaled(0.84f).Glowing();
        SortingGroup group = pad.GetOrAdd<SortingGroup>();
        group.SortingLayerId = SortingLayers.DRAGGABLE;
        group.SortingOrder = ORDER;
        Piece body = pad.Put(RemotePad);
        pad.KeepsRoomFromSliding();

        RemoteControl remote = pad.Add<RemoteControl>();
        remote.mainCameraPos = new(3.3f, -2.2f); // in the lower right corner of the view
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
