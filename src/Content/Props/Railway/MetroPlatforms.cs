using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>What stands and hangs on the platform of a <see cref="Metros">metro</see>: ticket machine, loudspeaker and signal.</summary>
internal static class MetroPlatforms
{
    /// <summary>The height at which the ticket machine takes money and tickets, in pixels from its foot.</summary>
    public const float TICKET_SLOT_Y = -128;

    /// <summary>Adds the machine that prints a ticket for a touch or for money.</summary>
    public static Piece AddTicketMachine(this Stage room, float x, float y)
    {
        Piece machine = room.AddFurniture("Ticket machine", x, y, shadowRadius: 92).Layers(TicketMachine);
        machine.AddShelf(left: -76, right: 76, y: -304);
        Piece tray = machine.AddGroup("Tray", 0, -60);
        machine.Layers(TicketMachineLip);
        Piece button = machine.AddGroup("Button", 38, -152).Layers(TicketMachineButtonOff);
        Piece litButton = button.Put(TicketMachineButtonOn);

        SimpleSpawner printer = machine.Add<SimpleSpawner>();
        printer.items = [MetroTickets.Template.Value];
        printer.spawnTransform = tray.Transform;
        printer.spawnTimeLimit = 0;
        printer.beginFallAfter = false; // the ticket stays in the tray, and the next one comes once it was taken
        printer.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;
        Switch printing = machine.AddSwitch().Shows(litButton);
        printing.TurnsOffAfter(seconds: 0.5f).Does(printer.SpawnItem); // the ticket comes out when the light of the button goes off
        machine.Pressed().Wobbles().Sounds(Sounds.Station.Ticket).TurnsOn(printing).CountsAsTap();
        machine.AddMoneyPlace(-35, TICKET_SLOT_Y).GivenByFinger.Sounds(Sounds.Station.Ticket).TurnsOn(printing);
        return machine;
    }

    /// <summary>Adds the loudspeaker that announces trains. At a touch, it also shows waves of sound.</summary>
    /// <returns>The action that plays the announcement, without the waves.</returns>
    public static ActionAudioControl AddSpeaker(this Stage room, float x)
    {
        Piece speaker = room.AddGroup("Speaker", x, 30).Layers(Speaker);
        Piece waves = speaker.AddGroup("Waves").Hidden();
        Piece wave = waves.Put(SpeakerSound1);
        ActionAudioControl announcement = speaker.AddSoundPlayer(Sounds.Station.Announcement);
        Switch speaking = speaker.AddSwitch().Shows(waves).Animates(wave, secondsEach: 0.25f, SpeakerSound1, SpeakerSound2);
        speaking.TurnsOffAfter(seconds: 2.6f); // nearly as long as the announcement
        speaker.Pressed().Wobbles().Sounds(Sounds.Station.Announcement).TurnsOn(speaking);
        return announcement;
    }

    /// <summary>Adds the signal. A touch on it sends the train off, as a touch on the train's door does.</summary>
    /// <returns>The switch that turns the signal green.</returns>
    public static Switch AddSignal(this Stage room, float x, Piece doorway)
    {
        Piece signal = room.AddGroup("Signal", x, 330);
        Piece red = signal.Put(SignalRed);
        Piece green = signal.Put(SignalGreen);
        signal.TouchArea(0, -37, width: 80, height: 110)
            .Pressed().Wobbles().Sounds(Sounds.Station.Whistle).Does(doorway.Clickable.SimulateTap);
        return signal.AddSwitch().Hides(red).Shows(green);
    }
}
