namespace Framework.Core;

// How a thing grows that has just come back. Only its picture grows: the thing itself has its full size at once.
public sealed partial class Draggable
{
    private Tween? _growth; // counts the time until the thing has grown, also if it has no picture
    private Tween? _pictureGrowth;

    private Transform? Picture => Transform.ChildCount > 0 ? Transform.GetChild(0) : null;

    /// <summary>Whether the thing has just come back, and its picture is still growing to its full size.</summary>
    internal bool IsGrowing => _pictureGrowth is { IsPlaying: true };

    /// <summary>Gives the thing its full size at once, before a finger catches it or something makes it wobble.</summary>
    internal void FinishGrowth()
    {
        _pictureGrowth?.Kill(complete: true);
        _growth?.Kill(complete: true);
    }

    private void BeginGrowth()
    {
        _pictureGrowth = Picture?.TweenScale(Vector3.One, respawnScaleDuration);
        _growth = Tweens.Timer(this, respawnScaleDuration).WhenComplete(DispatchRespawnedEventAndRefreshColliders);
    }

    /// <summary>Stops growing, and leaves the picture at the size that it has.</summary>
    private void CancelGrowth()
    {
        _growth?.Kill();
        _pictureGrowth?.Kill();
    }

    /// <summary>
    /// Does something while the picture is in its own place and at its full size, and puts the picture back afterwards. It may be
    /// displaced: it grows, or a finger, a mouth or a pot has moved it.
    /// </summary>
    private void WithPictureAtRest(Action act)
    {
        if (Picture is not { } picture)
        {
            act();
            return;
        }
        Vector3 position = picture.LocalPosition;
        Quaternion rotation = picture.LocalRotation;
        Vector3 scale = picture.LocalScale;

        picture.LocalPosition = Vector3.Zero;
        picture.LocalRotation = Quaternion.Identity;
        bool isSmallBecauseItWasAway = isRespawning || IsGrowing; // any other size is the picture's own
        if (isSmallBecauseItWasAway) picture.LocalScale = Vector3.One;

        // The basket to which the thing comes back may be growing, too, and would make the thing smaller.
        if (Transform.Parent?.GetComponentAbove<Draggable>() is { IsGrowing: true } basket) basket.WithPictureAtRest(act);
        else act();

        picture.LocalPosition = position;
        picture.LocalRotation = rotation;
        picture.LocalScale = scale;
    }
}
