using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>An electric torch to carry about. It goes on when it is picked up, and shines until a tap turns it off.</summary>
public static class Torches
{
    public static readonly ToyKind Torch = new(TorchOff, Stuff.Plastic, Height: 0, Sounds.Switch.Button)
    {
        Name = "Torch",
        SetUp = Shines,
    };

    private static void Shines(Toy torch)
    {
        Piece beam = torch.Look.AddGroup("Beam").Glowing().Hidden();
        beam.Put(TorchBeam).IgnoredByFingers();
        beam.Put(TorchOn);
        beam.AddLight(230, -20, size: 0.4f);
        Switch shining = torch.Root.AddSwitch().Shows(beam);
        torch.PickedUp.TurnsOn(shining);
        torch.Tapped.Flips(shining);

        // On a hook, the torch hangs with its lamp down.
        torch.FitsInto(new SocketHandlerTagData(Tags.Hook).With(Effect.Rotation, -90).With(Effect.Offset, -0.2f, -0.2f));
    }
}
