using static Content.Pictures.Home;

namespace Content.Toys;

/// <summary>A car that a tap hands over to its remote control. It drives up the wall as well.</summary>
public static class RemoteCars
{
    // Units from the middle of the view.
    private const float PAD_X = 3.3f;
    private const float PAD_Y = -2.2f;
    private const int BEFORE_THE_CAR = 32100;

    public static void AddRemoteCar(this Stage room, float x, float y)
    {
        Piece[] wheels = [];
        Toy car = room.Toy("Remote-controlled car", Stuff.Plastic, x, y, look =>
        {
            wheels = [look.Put(RemoteCarWheel, -44, -17), look.Put(RemoteCarWheel, 44, -17)];
            look.Put(RemoteCar);
        }).Mirrored().Says(Sounds.Vehicle.Honk).CarriesADoll();

        RemoteControlledToy driving = car.Root.Add<RemoteControlledToy>();
        driving.audioClip = Sounds.Vehicle.CarEngine;
        driving.speed = 0.36f;
        driving.zRotationOnMove = 4;
        Switch isDriving = car.Root.Switch();
        foreach (Piece wheel in wheels) isDriving.Spins(wheel, secondsPerTurn: 0.4f);
        car.Root.AddRemote(isDriving);
    }

    private static void AddRemote(this Piece car, Switch isDriving)
    {
        Piece pad = car.Thing("Remote control").Scaled(0.84f).Glowing();
        SortingGroup group = pad.GetOrAdd<SortingGroup>();
        group.SortingLayerId = SortingLayers.DRAGGABLE;
        group.SortingOrder = BEFORE_THE_CAR;
        Piece body = pad.Put(RemotePad);
        pad.KeepsTheFinger();

        RemoteControl remote = pad.Add<RemoteControl>();
        remote.mainCameraPos = new(PAD_X, PAD_Y);
        remote.spriteRenderer = body.Renderer;
        remote.clickSound = Sounds.Switch.Button;
        remote.left = Button(RemoteLeft, RemoteLeftPressed, -76, 14);
        remote.right = Button(RemoteRight, RemoteRightPressed, 76, 14);
        remote.up = Button(RemoteUp, RemoteUpPressed, 0, -40);
        remote.down = Button(RemoteDown, RemoteDownPressed, 0, 68);
        pad.OverTheRoom().Hidden();

        Clickable Button(Picture up, Picture down, float x, float y)
        {
            Piece button = pad.HeldButton(up, down, x, y, isDriving);
            button.Pressed().Does(remote.PlayClickSound);
            return button.Clickable;
        }
    }
}
