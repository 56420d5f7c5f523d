using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>A gate with eyes. A touch on its face sends whoever stands in it into the boat; the green button sends that off.</summary>
public static class PassengerGates
{
    private const float EYES = -380;
    private const float FEET = -8;

    /// <param name="bench">The name of the seat in that boat.</param>
    public static Holder AddGate(this Stage room, ActionTransform boat, string bench, float x, float y)
    {
        Piece gate = room.Stand("Gate", x, y, shadow: 120).Layers(GateBack);
        Holder passenger = gate.Footing(0, FEET);
        Piece face = gate.Thing("Face").Layers(GateFront).SnowCovers(GateSnow);
        Piece eyes = face.Put(GateEyesMiddle);
        Piece off = face.Put(GateLampOff);
        Piece on = face.Put(GateLampOn).Glowing();
        passenger.TurnsOnWhileFull(gate.Switch().Shows(on).Hides(off));

        Piece button = gate.Thing("Off we go", 186, -158);
        button.Layers(Confirm).TouchArea(0, 0, 110, 110).Pressed().Flashes(button.Put(ConfirmPressed), 0.3f).Wobbles()
            .Sounds(Sounds.Magic.Success).Does(boat.Execute).CountsAsTap();

        CorvelleSecondSocketDetector detector = gate.Add<CorvelleSecondSocketDetector>();
        detector.Target = boat.GameObject;
        detector.SocketName = bench;
        detector.TransferFromSocket = passenger.Socket;
        detector.Transferclick = button.Clickable;
        detector.RevertOnSave = true;
        detector.KeepInSocket = true;
        face.TouchArea(0, EYES, 300, 130).Pressed().Wobbles(face).Sounds(Sounds.Toy.RobotPhrases[0])
            .Cycles(eyes, GateEyesMiddle, GateEyesRight, GateEyesMiddle, GateEyesLeft)
            .Puffs(Puff.Sparkles, 0, -150).Does(detector.Transfer);
        return passenger;
    }
}
