namespace Engine;

// The settings of a Rigidbody2D. They are saved as these numbers.

/// <summary>Whether a body falls and is pushed (dynamic), moves only by its own velocity (kinematic), or stands still (static).</summary>
public enum BodyType2D { Dynamic = 0, Kinematic = 1, Static = 2 }

/// <summary>
/// How a fast body is kept from passing through thin ones. No body passes through one that stands still; a continuous body
/// doesn't pass through dynamic ones either.
/// </summary>
public enum CollisionDetection2D { Discrete = 0, Continuous = 1 }

/// <summary>Whether a body that lies still may sleep, which saves time, and whether it does so from the start.</summary>
public enum SleepMode2D { NeverSleep = 0, StartAwake = 1, StartAsleep = 2 }

/// <summary>Has no effect; only the save format needs it.</summary>
public enum Interpolation2D { None = 0, Interpolate = 1, Extrapolate = 2 }

/// <summary>The axes along which a body can't move, and whether it can't turn.</summary>
[Flags]
public enum Constraints2D
{
    None = 0,
    FreezeX = 1,
    FreezeY = 2,
    FreezeRotation = 4,
    FreezePosition = FreezeX | FreezeY,
    FreezeAll = FreezePosition | FreezeRotation,
}

/// <summary>Whether a push acts for the length of one physics step (force), or changes the speed at once (impulse).</summary>
public enum ForceMode2D { Force = 0, Impulse = 1 }
