namespace Engine;

// Bodies are saved with these numbers.

/// <summary>A dynamic body falls and is pushed; a kinematic one moves only by its velocity; a static one stands.</summary>
public enum BodyType2D { Dynamic = 0, Kinematic = 1, Static = 2 }

/// <summary>No body passes through what stands still; a continuous one does not pass through dynamic ones either.</summary>
public enum CollisionDetection2D { Discrete = 0, Continuous = 1 }

public enum SleepMode2D { NeverSleep = 0, StartAwake = 1, StartAsleep = 2 }

public enum Interpolation2D { None = 0, Interpolate = 1, Extrapolate = 2 }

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

/// <summary>A force acts for the length of one step; an impulse changes the speed at once.</summary>
public enum ForceMode2D { Force = 0, Impulse = 1 }
