using static Content.Pictures.Garden;

namespace Content.Household;

/// <summary>A fan: its wind carries off what falls through it, and a toy car will not roll against it.</summary>
public static class StandingFans
{
    private const float WIND_FORCE = 9;
    // Degrees a second; newton metres.
    private const float FAN_SPEED = 1000;
    private const float FAN_TORQUE = 3;

    public static void AddStandingFan(this Stage room, float x, float y)
    {
        Piece fan = room.Stand("Fan", x, y, shadow: 44).Layers(FanBody);
        Piece blades = fan.Put(FanBlades, 0, -150);
        Piece cage = fan.Put(FanCage, 0, -150);
        Switch blowing = fan.Switch();
        fan.Pressed().Flips(blowing).Sounds(Sounds.Switch.Button).Wobbles(cage);

        Piece wind = room.Thing("Wind", x, y);
        wind.GameObject.AddTrigger(Board.Box(-190, -50, 340, 400)).UsedByEffector = true;
        AreaEffector2D push = wind.Add<AreaEffector2D>();
        push.ForceAngle = 180;
        push.ForceMagnitude = WIND_FORCE;
        blowing.Loops(Sounds.Kitchen.Fan).Streams(Puff.Leaves, -70, -150).Shows(wind);
        blowing.Drives(blades);
    }

    // A real motor: the blades gather speed, and run on for a while when it is off.
    private static void Drives(this Switch power, Piece blades)
    {
        blades.Add<Rigidbody2D>().AngularDrag = 1.2f;
        blades.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // nothing lands on them
        blades.Add<CircleCollider2D>().Radius = 0.4f;
        HingeJoint2D motor = blades.Add<HingeJoint2D>();
        motor.MotorSpeed = FAN_SPEED;
        motor.MaxMotorTorque = FAN_TORQUE;
        power.TurnedOn.Event.WireSet(() => motor.UseMotor, true);
        power.TurnedOff.Event.WireSet(() => motor.UseMotor, false);
    }
}
