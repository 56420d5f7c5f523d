namespace Framework.Core;

// How a thing falls:
// 1. BeginFall lets DraggableFallCollidersModule choose a surface, and makes the thing pass through all that is above it.
// 2. So the thing lands on the first surface that it touches (WhenTouched).
// 3. EndFall makes everything solid again. If the thing may bounce, FallGuard does so once the thing lies still.
public sealed partial class Draggable
{
    private const float THROW_SPEED = 0.2f; // units in one frame: a finger that moves faster than this upwards throws the thing
    private const float LANDING_BOX_SIZE = 0.02f; // units; a thing from a saved fall is put half of this above its surface

    private Routine? _fallGuard; // runs from the beginning of a fall until the thing lies still
    private Transform? _pushedOn; // the belt that takes the thing along; null once the thing falls or lands elsewhere

    /// <summary>
    /// Whether the thing is falling, or has landed in this frame. A thing that was saved in mid-fall isn't falling after a load: see
    /// <see cref="EndSavedFall"/>.
    /// </summary>
    internal bool IsFalling => _fallGuard is { IsRunning: true };

    /// <summary>Whether the finger that has let the thing go has flicked it upwards.</summary>
    internal bool IsThrown => SmoothedDelta is { Y: > 0 } flick && flick.Length() > THROW_SPEED;

    /// <summary>How far the thing has fallen since its last fall began, in units.</summary>
    internal float FallenDistance => startFallPosition - Transform.Y;

    public void BeginFall() => BeginFall(null);

    public override void BeginFall(Collider2D[]? collidersToIgnore)
    {
        if (!GetReadyToFall()) return;
        Falling.DetermineFallCollider(collidersToIgnore);
        FallOntoChosenSurface();
    }

    /// <inheritdoc cref="DraggableFallCollidersModuleBase.FallBackTo"/>
    internal void FallBackTo(float groundY)
    {
        if (!GetReadyToFall()) return;
        Falling.FallBackTo(groundY);
        FallOntoChosenSurface();
    }

    /// <summary>Forgets the last fall. A thing that stays wherever it is comes to rest.</summary>
    /// <returns>False if the thing can't fall: it is switched off, has no body, or stays wherever it is.</returns>
    private bool GetReadyToFall()
    {
        startFallPosition = Transform.Y;
        _pushedOn = null;
        if (!IsActiveAndEnabled || Body is null) return false;
        if (ignoreGravity) Rest(); // a door through which the thing came has made its body ready to fall
        return !ignoreGravity;
    }

    /// <summary>Begins the fall, after the module has chosen a surface. If there was none to choose, the fall ends at once.</summary>
    private void FallOntoChosenSurface()
    {
        Rigidbody2D body = draggableRigidbody2D;
        bool isAtRest = body.BodyType != BodyType2D.Dynamic; // the module calls Rest if it finds no surface
        Restart(ref _fallGuard, FallGuard.IE_KeepInRoom(this, body));
        DispatchBeginFall();
        if (isAtRest) EndFall();
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (!IsEnabled || contact.Collider == null) return;
        bool isPushedAlong = _pushedOn == contact.Transform;
        if (isPushedAlong)
        {
            Falling.SetYPositionOnCollider(contact);
            Rest();
        }
        else
        {
            _pushedOn = null;
            LandOn(contact);
        }
    }

    private void LandOn(Contact2D contact)
    {
        PlayDropSound(contact.Transform);
        Falling.SetYPositionOnCollider(contact);
        if (kinematicWhenDown)
        {
            EndFall();
            Rest();
        }
        else
        {
            // The thing may bounce. EndFall would make solid what it has fallen through, and it could land on that. FallGuard does so
            // later.
            DispatchOnEndFall();
        }
        DispatchFellDown(contact);
    }

    protected override void WhenUntouched(Contact2D contact)
    {
        // A thing that bounces or rolls has left its surface, and has to fall on. In a socket it stays.
        if (!kinematicWhenDown && GetComponentAbove<Socket>() is null) Body?.BodyType = BodyType2D.Dynamic;
    }

    /// <summary>Ends the present fall: the thing doesn't pass through anything any more, and listeners hear of the end.</summary>
    public void EndFall()
    {
        bool hasEverFallen = fallCollidersModule is not null; // the first fall makes the module
        if (!hasEverFallen) return;
        RestoreCollisions();
        DispatchOnEndFall();
    }

    /// <summary>Makes the thing stay where it is until it is told to fall.</summary>
    internal void Rest()
    {
        if (Body is not { } body) return;
        body.BodyType = BodyType2D.Kinematic;
        body.Velocity = Vector2.Zero;
    }

    /// <summary>Lets the thing fall through a collider, until this fall ends.</summary>
    internal void PassThrough(Collider2D collider)
    {
        Physics2D.IgnoreCollision(collider, supportCollider);
        ignoredColliders = ignoredColliders.Add(collider);
    }

    /// <summary>Makes everything solid again that the thing was to fall through.</summary>
    internal void RestoreCollisions()
    {
        foreach (Collider2D collider in ignoredColliders) Physics2D.IgnoreCollision(collider, supportCollider, ignore: false);
        ignoredColliders = [];
    }

    /// <summary>Lets a thing that has flown or rolled to where it is hidden fall once more, in front of what hides it.</summary>
    /// <returns>Whether the thing was hidden and falls.</returns>
    internal bool ComeForward()
    {
        if (isInHand || Surface is null || !this.IsHidden()) return false;
        this.SetNullParent(); // as a new child of the same surface, the thing is drawn in front of the others there
        BeginFall();
        return true;
    }

    /// <summary>Pushes the thing along on the belt on which it stands. Touching the belt again is then no landing.</summary>
    internal void Push(Vector2 impulse)
    {
        if (Body is not { } body) return;
        if (body.BodyType == BodyType2D.Kinematic) _pushedOn = Transform.Parent;
        body.BodyType = BodyType2D.Dynamic;
        body.Velocity = Vector2.Zero;
        body.AddForce(impulse, ForceMode2D.Impulse);
    }

    /// <summary>Lands a thing that was saved in mid-fall on the surface that had been chosen for it.</summary>
    internal void EndSavedFall()
    {
        if (ignoreGravity)
        {
            Rest();
            return;
        }
        if (Surface is not { IsEdge: true } chosen) return;

        // What the thing was to fall through isn't saved. From higher up, it might land on that.
        Falling.PlaceOnTopOfCollider(chosen, LANDING_BOX_SIZE);
        BeginFall();
    }

    /// <summary>Makes the physics report once more what the thing touches, by switching its colliders off and on again.</summary>
    public void RefreshColliders()
    {
        Refresh(draggableCollider);
        Refresh(supportCollider);
    }

    private static void Refresh(Collider2D? collider)
    {
        if (collider == null) return;
        bool wasEnabled = collider.IsEnabled;
        collider.IsEnabled = !wasEnabled;
        collider.IsEnabled = wasEnabled;
    }
}
