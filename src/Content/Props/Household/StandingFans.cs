using static Content.Pictures.Garden;

namespace Content.Household;

/// <summary>
/// An electric fan that stands on the floor. While it runs, its wind blows to the left. The wind carries off falling things, and stops toy
/// cars that roll against it.
/// </summary>
public static class StandingFans
{
    private const float WIND_FORCE = 9; // newtons
    private const float WIND_DIRECTION = 180; // degrees: to the left
    private const float MOTOR_SPEED = 1000; // degrees a second
    private const float MOTOR_TORQUE = 3; // newton metres

    /// <summary>Adds the fan, with its foot at this position.</summary>
    public static void AddStandingFan(this Stage room, float x, float y)
    {
        Piece fan = room.AddFurniture("Fan", x, y, shadowRadius: 44).Layers(FanBody);
        Piece blades = fan.Put(FanBlades, 0, -150);
        Piece cage = fan.Put(FanCage, 0, -150);
        Switch blowing = fan.AddSwitch();
        fan.Pressed().Flips(blowing).Sounds(Sounds.Switch.Button).Wobbles(cage);

        Piece wind = room.AddGroup("Wind", x, y);
        wind.GameObject.AddTrigger(Board.Box(-190, -50, width: 340, height: 400)).UsedByEffector = true;
        AreaEffector2D push = wind.Add<AreaEffector2D>();
        push.ForceAngle = WIND_DIRECTION;
        push.ForceMagnitude = WIND_FORCE;
        blowing.Loops(Sounds.Kitchen.Fan).Streams(Puff.Leaves, -70, -150).Shows(wind);
        HingeJoint2D motor = blades.AddMotor();
        blowing.TurnedOn.Event.WireSet(() => motor.UseMotor, true);
        blowing.TurnedOff.Event.WireSet(() => motor.UseMotor, false);
    }

    /// <summary>
    /// Adds a motor of the physics engine to the blades. They slowly gather speed while the motor is used, and run on for a while
    /// afterwards.
    /// </summary>
    private static HingeJoint2D AddMotor(this Piece blades)
    {
        blades.Add<Rigidbody2D>().AngularDrag = 1.2f;
        blades.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // toys are on other layers, and so never land on the blades
        blades.Add<CircleCollider2D>().Radius = 0.4f; // units
        HingeJoint2D motor = blades.Add<HingeJoint2D>();
        motor.MotorSpeed = MOTOR_SPEED;
        motor.MaxMotorTorque = MOTOR_TORQUE;
        return motor;
    }
}
