using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The gate of a garage, through which cars come from the street and go back there. <see cref="CarServiceSendToStreet"/> sends them out.
/// </summary>
internal static class GarageGates
{
    /// <summary>The y of the gate's foot.</summary>
    public const float GATE_Y = 550;

    /// <summary>The name by which the workshop finds the gate.</summary>
    public const string GATE = "Garage gate";

    /// <summary>Adds the gate, and the button that sends the car through it.</summary>
    /// <param name="x">The right post of the gate.</param>
    /// <param name="buttonX">The x of the stand with the button.</param>
    /// <param name="platform">The top of the platform for cars.</param>
    public static void AddGate(this Stage room, float x, float buttonX, Surface platform)
    {
        const float OPEN_SECONDS = 4;

        Piece gate = room.AddGroup("Gate", x, GATE_Y).FindableAs(GATE);
        ActionSpriteAnimator door = gate.AddAnimatedPicture(secondsEach: 0.12f, GateDoor1, GateDoor2, GateDoor3, GateDoor4);
        gate.Layers(GateFrame).WobblesWhenTapped(Sounds.Tap.Metal);
        gate.When(door.animationExecute).Sounds(Sounds.Door.Gate).After(OPEN_SECONDS).Does(door.Revert).Sounds(Sounds.Door.Sliding);

        Piece stand = room.AddFurniture("Way out", buttonX, 650, shadowRadius: 50).Layers(SendStand);
        stand.AddGroup("No car", 0, -186).Layers(ButtonSendOff).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece button = stand.AddGroup("Send into the street", 0, -186).Layers(ButtonSend);
        Moment sent = button.Tapped().Wobbles().Sounds(Sounds.Bell.Bicycle).Does(door.Execute);
        ActionTransform showing = stand.AddButtonGrowth(button);

        // The button is shown only while a car is on the platform. Tools that land there would then lie in front of the car's wheels, and
        // so the platform takes none meanwhile.
        showing.m_transform.ExecuteStarted!.WireSet(() => platform.Solid.IsEnabled, false);
        showing.m_transform.RevertEnded!.WireSet(() => platform.Solid.IsEnabled, true);

        CarServiceSendToStreet way = gate.Add<CarServiceSendToStreet>();
        way.garageDoorAnimator = door;
        way.sendToStreetButtonAnimator = showing;
        way.sendVehicleToStreetClickable = sent.Owner.Clickable;
    }

    /// <summary>Hides a button until this action is executed, which lets it grow. A revert lets it shrink away.</summary>
    private static ActionTransform AddButtonGrowth(this Piece stand, Piece button)
    {
        ActionTransform growth = stand.Add<ActionTransform>();
        growth.target = button.Transform;
        growth.m_transform.doScale = true;
        growth.m_transform.Scale.origin = new Vector3(0.5f, 0.5f, 1);
        growth.property = new() { duration = 0.4f, inEase = EaseType.BackOut, outEase = EaseType.EaseOut };
        button.Hidden();
        stand.When(growth.m_transform.ExecuteStarted ??= new()).Shows(button);
        stand.When(growth.m_transform.RevertEnded ??= new()).Hides(button);
        return growth;
    }
}
