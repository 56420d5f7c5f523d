namespace Framework.Core;

// Falling, landing, and the sound of it.
public sealed partial class Draggable
{
    internal const float SAME_HEIGHT = 0.11f; // units; half the way between two lines of a floor

    private const float LOUDEST_FALL = 2; // units
    private const float FLOOR_PROBE = 0.5f, JUST_ABOVE = 0.02f; // units

    private Routine? _fallGuard;
    private Transform? _pushedOn; // the belt that takes it along

    /// <summary>Since <see cref="BeginFall()"/>; not in a fall that came from a file.</summary>
    internal bool IsFalling => _fallGuard is { IsRunning: true };

    /// <summary>How far, in units, since it began to fall.</summary>
    internal float HasFallen => startFallPosition - Transform.Y;

    /// <summary>The height of the ground that it stands on. A swimmer's feet are below that.</summary>
    internal float Footing => Transform.Parent?.GetComponent<PlacementCollider>()?.EventCollider is { IsTrigger: false } edge
        ? edge.Bounds.Max.Y : GetLowestPoint;

    protected override void WhenTouched(Contact2D contact)
    {
        if (!IsEnabled || contact.Collider == null) return;
        if (_pushedOn == contact.Transform)
        {
            Falling.SetYPositionOnCollider(contact);
            Rest();
            return;
        }
        _pushedOn = null;
        PlayDropSound(contact.Transform);
        Falling.SetYPositionOnCollider(contact);
        if (kinematicWhenDown)
        {
            EndFall();
            Rest();
        }
        else DispatchOnEndFall(); // it bounces, and must not come down behind what it has fallen past
        DispatchFellDown(contact);
    }

    protected override void WhenUntouched(Contact2D contact)
    {
        if (!kinematicWhenDown && GetComponentAbove<Socket>() is null) Body?.BodyType = BodyType2D.Dynamic;
    }

    public void BeginFall() => BeginFall(null);

    public override void BeginFall(Collider2D[]? collidersToIgnore) => BeginFallTo(() => Falling.DetermineFallCollider(collidersToIgnore));

    /// <inheritdoc cref="DraggableFallCollidersModuleBase.FallBackTo"/>
    internal void FallBackTo(float footing) => BeginFallTo(() => Falling.FallBackTo(footing));

    /// <summary>It has flown or rolled to where it lies. If a finger would miss it there, it falls before what hides it.</summary>
    /// <returns>Whether it does.</returns>
    internal bool ComeForward()
    {
        if (isInHand || Transform.Parent?.GetComponent<PlacementCollider>() is null || !this.IsOutOfReach()) return false;
        this.SetNullParent(); // or it would stay behind what has come to the same ground since
        BeginFall();
        return true;
    }

    /// <summary>It rides along on what it stands on, and does not land there anew at each push.</summary>
    internal void Push(Vector2 impulse)
    {
        if (Body is not { } body) return;
        if (body.BodyType == BodyType2D.Kinematic) _pushedOn = Transform.Parent;
        (body.BodyType, body.Velocity) = (BodyType2D.Dynamic, Vector2.Zero);
        body.AddForce(impulse, ForceMode2D.Impulse);
    }

    public void EndFall()
    {
        if (fallCollidersModule is null) return;
        RestoreCollisions();
        DispatchOnEndFall();
    }

    /// <summary>Those of that layer on which it would come to rest above that height.</summary>
    internal IEnumerable<Collider2D> SurfacesDownTo(float height, string layerName) =>
        SurfacesBelow(Transform.Y - height, layerName).Where(hit => hit.Point.Y > height + SAME_HEIGHT).Select(hit => hit.Collider);

    /// <summary>What it would land on in that column, where a finger could take it.</summary>
    internal PlacementCollider? FindSurfaceAt(float x) => Falling.FindSurfaceAt(x);

    /// <summary>Lets the surface react, and sounds like what the thing is made of, or plays the given clip.</summary>
    /// <param name="volume">Below 0: by the height of the fall; 0 is silent.</param>
    /// <param name="force">Even if this landing was to be silent.</param>
    public void PlayDropSound(Transform? droppedOn = null, float volume = -1, AudioClip? clip = null, bool force = false)
    {
        if (force || !muteNextDropsound)
        {
            float height = Maths.InverseLerp(0, LOUDEST_FALL, startFallPosition - Transform.Y);
            if (volume != 0) volume = MathF.Max(volume < 0 ? height * height : volume, minDropSoundVolume);
            droppedOn.OrNone()?.GetComponent<ColliderMaterialEntity>()?.TriggerDropped(Transform, this, volume);

            if (StartDropSound(clip, volume) is { } sound)
            {
                if (clip == null) sound.Pitch = dropSoundPitch;
                sound.DestroyWhenFinished = true;
            }
        }
        muteNextDropsound = false;
    }

    /// <summary>The surfaces that it must fall through to land at the foot of the zone: all down to there but the last.</summary>
    public List<Collider2D> GetCollidersToIgnore(Zone? zone, float distance, string layerName)
    {
        if (zone == null) return [];
        float floor = zone.zoneCollider != null ? zone.GetPhysicsBounds().Min.Y : zone.CalculateBoundsFromRenderers().Y;
        return [.. SurfacesBelow(distance, layerName).Where(hit => hit.Point.Y >= floor).Select(hit => hit.Collider).SkipLast(1)];
    }

    /// <summary>What it could land on, on that layer, in a fall of that length, nearest first.</summary>
    internal List<Hit2D> SurfacesBelow(float distance, string layerName)
    {
        List<Hit2D> hits = [];
        Vector2 foot = supportCollider.Transform.PositionXY;
        Physics2D.CastBox(foot, new Vector2(FLOOR_PROBE), 0, -Vector2.UnitY, hits, distance, LayerMask.Named(layerName));
        hits.RemoveAll(hit => hit.Collider.IsTrigger);
        return hits;
    }

    /// <summary>Makes the physics report anew what it touches.</summary>
    public void RefreshColliders()
    {
        foreach (Collider2D collider in (ReadOnlySpan<Collider2D>)[draggableCollider, supportCollider])
        {
            if (collider == null) continue;
            collider.IsEnabled = !collider.IsEnabled;
            collider.IsEnabled = !collider.IsEnabled;
        }
    }

    /// <summary>
    /// Saved in mid-fall, it lands where it was to. No file says what it was to pass on its way, and that would catch it now.
    /// </summary>
    internal void EndSavedFall()
    {
        if (ignoreGravity) Rest();
        else if (Transform.Parent?.GetComponent<PlacementCollider>() is { EventCollider.IsTrigger: false } chosen)
        {
            Falling.PlaceOnTopOfCollider(chosen, JUST_ABOVE);
            BeginFall();
        }
    }

    /// <summary>It stays where it is until it is told to fall.</summary>
    internal void Rest()
    {
        if (Body is { } body) (body.BodyType, body.Velocity) = (BodyType2D.Kinematic, Vector2.Zero);
    }

    private void BeginFallTo(Action chooseSurface)
    {
        (startFallPosition, _pushedOn) = (Transform.Y, null);
        if (!IsActiveAndEnabled || Body is not { } body) return;
        if (ignoreGravity)
        {
            Rest(); // a door has made it ready to fall on the other side
            return;
        }

        chooseSurface();
        bool hasNowhereToFall = body.BodyType != BodyType2D.Dynamic;
        Restart(ref _fallGuard, FallGuard.IE_KeepInRoom(this, body));
        DispatchBeginFall();
        if (hasNowhereToFall) EndFall();
    }

    private AudioController? StartDropSound(AudioClip? clip, float volume)
    {
        if (volume == 0 || SoundManager.GetSoundManager() is not { } sounds) return null;
        if (clip != null) return sounds.Play(clip, volume, is3D: true, target: Transform);
        return dropSound switch
        {
            SoundManager.DefaultDropSounds.None => null,
            SoundManager.DefaultDropSounds.Custom => sounds.Play(customDropSound, volume, is3D: true, target: Transform),
            _ => sounds.Play(dropSound, volume, is3D: true, target: Transform),
        };
    }

    internal void RestoreCollisions()
    {
        foreach (Collider2D collider in IgnoredColliders) Physics2D.IgnoreCollision(collider, supportCollider, ignore: false);
        IgnoredColliders = [];
    }
}
