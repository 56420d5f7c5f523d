using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// A gate with a face, beside a boat. A touch on its face moves whoever stands in the gate into the boat. A green button then appears,
/// which sends the boat off.
/// </summary>
public static class PassengerGates
{
    /// <param name="boat">The movement that sends off the boat.</param>
    /// <param name="bench">The name of the bench in the boat.</param>
    /// <returns>The holder in the gate, in which one person stands.</returns>
    public static Holder AddGate(this Stage room, ActionTransform boat, string bench, float x, float y)
    {
        Piece gate = room.AddFurniture("Gate", x, y, shadowRadius: 120).Layers(GateBack);
        Holder passenger = gate.AddFoothold(0, -8);
        Piece face = gate.AddGroup("Face").Layers(GateFront).SnowCovers(GateSnow);
        Piece eyes = face.Put(GateEyesMiddle);
        Piece lampOff = face.Put(GateLampOff);
        Piece lampOn = face.Put(GateLampOn).Glowing();
        passenger.TurnsOnWhileFull(gate.AddSwitch().Shows(lampOn).Hides(lampOff));

        Piece button = gate.AddGroup("Off we go", 186, -158);
        button.Layers(Confirm).TouchArea(0, 0, width: 110, height: 110).Pressed().ShowsBriefly(button.Put(ConfirmPressed), seconds: 0.3f)
            .Wobbles()
            .Sounds(Sounds.Magic.Success).Does(boat.Execute).CountsAsTap();

        CorvelleSecondSocketDetector transfer = gate.Add<CorvelleSecondSocketDetector>();
        transfer.Target = boat.GameObject;
        transfer.SocketName = bench;
        transfer.TransferFromSocket = passenger.Socket;
        transfer.Transferclick = button.Clickable;
        transfer.RevertOnSave = true;
        transfer.KeepInSocket = true;
        face.TouchArea(0, -380, width: 300, height: 130).Pressed().Wobbles(face).Sounds(Sounds.Toy.RobotPhrases[0])
            .Cycles(eyes, GateEyesMiddle, GateEyesRight, GateEyesMiddle, GateEyesLeft)
            .Puffs(Puff.Sparkles, 0, -150).Does(transfer.Transfer);
        return passenger;
    }
}
