using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>Lights to carry about.</summary>
public static class Torches
{
    /// <summary>It comes on when it is picked up, and shines until it is tapped, wherever it lies.</summary>
    public static readonly ToyKind Torch = new(TorchOff, Stuff.Plastic, 0, Sounds.Switch.Button) { Name = "Torch", Powers = Shines };

    private static void Shines(Toy torch)
    {
        Piece beam = torch.Look.Thing("Beam").Glowing().Hidden();
        beam.Put(TorchBeam).IgnoredByFingers();
        beam.Put(TorchOn);
        beam.Light(230, -20, size: 0.4f);
        Switch shining = torch.Root.Switch().Shows(beam);
        torch.PickedUp.TurnsOn(shining);
        torch.Tapped.Flips(shining);
        torch.Tagged( // it hangs with its lamp down
            new SocketHandlerTagData(Tags.Hook).With(Effect.Rotation, -90).With(Effect.Offset, -0.2f, -0.2f));
    }
}
