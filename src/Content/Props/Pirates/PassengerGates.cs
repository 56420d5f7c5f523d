using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// A gate with a face, beside a boat. A touch on its face moves whoever stands in the gate into the boat. A green button then appears,
/// which sends the boat off.
/// </summary>
public static class PassengerGates
{
    /// <summary>Adds the gate by the middle of its foot.</summary>
    /// <param name="departure">The movement that sends off the boat.</param>
    /// <param name="bench">The name of the bench in the boat.</param>
    /// <returns>The holder in the gate, in which one person stands.</returns>
    public static Holder AddGate(this Stage room, ActionTransform departure, string bench, float x, float y)
    {
        Piece gate = room.AddFurniture("Gate", x, y, shadowRadius: 120).Layers(GateBack);
        Holder standingPlace = gate.AddFoothold(0, -8);
        Piece face = gate.AddGroup("Face").Layers(GateFront).SnowCovers(GateSnow);
        Piece eyes = face.Put(GateEyesMiddle);
        Piece lampOff = face.Put(GateLampOff);
        Piece lampOn = face.Put(GateLampOn).Glowing();
        standingPlace.TurnsOnWhileFull(gate.AddSwitch().Shows(lampOn).Hides(lampOff));
        Piece button = gate.AddDepartureButton(departure);

        // Moves whoever stands in the gate to the bench, and then shows the button. If nobody presses it, a save moves them back.
        CorvelleSecondSocketDetector transfer = gate.Add<CorvelleSecondSocketDetector>();
        transfer.Target = departure.GameObject;
        transfer.SocketName = bench;
        transfer.TransferFromSocket = standingPlace.Socket;
        transfer.Transferclick = button.Clickable;
        transfer.RevertOnSave = true;
        transfer.KeepInSocket = true; // who is moved back stands in the gate again

        Moment touched = face.TouchArea(0, -380, width: 300, height: 130).Pressed();
        touched.Wobbles(face).Sounds(Sounds.Toy.RobotPhrases[0])
            .Cycles(eyes, GateEyesMiddle, GateEyesRight, GateEyesMiddle, GateEyesLeft).Puffs(Puff.Sparkles, 0, -150);
        touched.Does(transfer.Transfer);
        return standingPlace;
    }

    /// <summary>Adds the green button that sends off the boat.</summary>
    private static Piece AddDepartureButton(this Piece gate, ActionTransform departure)
    {
        Piece button = gate.AddGroup("Off we go", 186, -158);
        Moment pressed = button.Layers(Confirm).TouchArea(0, 0, width: 110, height: 110).Pressed();
        pressed.ShowsBriefly(button.Put(ConfirmPressed), seconds: 0.3f).Wobbles().Sounds(Sounds.Magic.Success);
        pressed.Does(departure.Execute).CountsAsTap(); // the tap confirms that people stay in the boat
        return button;
    }
}
