using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The surface of the sea. A thing or person that falls onto it dips in, comes up again, and bobs until it is fetched. Fish swim away in
/// the water below.
/// </summary>
/// <remarks>
/// Everything that floats is a child of the surface. There are four ways to get here:
/// <list type="bullet">
/// <item>A thing or person falls onto the surface, and dips in (<see cref="WhenTouched"/>).</item>
/// <item>It was here when the room was saved, and bobs on (<see cref="RestartFloating"/>).</item>
/// <item>It was used up, and comes back to its first place, which is here (<see cref="FloatAfterRespawn"/>).</item>
/// <item>A person was away for a moment, to be photographed, and is put back (<see cref="FloatNewcomers"/>).</item>
/// </list>
/// </remarks>
[Saved]
public partial class Talloway15ObjectFloatingOnCollider : Prop
{
    public Talloway15FishHandler? fishHandler; // takes fish into the water
    public AnimationCurve? animationCurve; // of one bob: from the upper position (0) towards the lower one (1) and back
    public KeyTag[] exceptionKeyTags = []; // things with these tags don't bob, but lie still
    public float fallSpeed; // units a second, for the dip and for coming up again
    public float floatingSpeed; // units a second, for bobbing
    public float fallYClamp; // the height in the world below which nothing dips
    public float characterFloatingSubstractionValue = 0.4f; // units between the upper and the lower position of a person who bobs
    public AudioClip? characterInWaterSound;
    public AudioClip? itemInWaterSound;
    public PlacementCollider? placementCollider; // the parent of everything that floats here
    public List<SaveKinematicWhenDown> savedKinematicWhenDown = []; // one for each thing that was kept from bouncing: see StopBouncing
    public List<DraggableTween> draggablesTween = []; // one for each thing that bobs

    private Collider2D? _waterCollider; // its upper edge is the surface
    private AudioController? _personSplash;
    private AudioController? _thingSplash;

    protected override void Start()
    {
        placementCollider = GetComponent<PlacementCollider>();
        _waterCollider = GetComponent<Collider2D>();
        if (placementCollider is null || _waterCollider is null)
        {
            Debug.LogError("Placement Collider or Floating Collider are null", this);
            return;
        }
        _personSplash = Allocate(characterInWaterSound);
        _thingSplash = Allocate(itemInWaterSound);
        WhenLoaded(RestartFloating);
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (_waterCollider is null || contact.Collider.OrNone()?.GetComponent<Draggable>() is not { } item) return;

        bool isFish = fishHandler.OrNone()?.ReturnToWater(item.GameObject) == true;
        if (isFish) return;

        StopBouncing(item);
        if (!item.IsInHand && Add(item) is { } floating) floating.FallIn();
    }

    // A thing may leave in many ways, such as by a finger or in a net. In all cases, it is no longer a child of the surface.
    protected override void WhenChildrenChanged()
    {
        if (_waterCollider is null) return; // the room is still being built or loaded, or this is set up wrongly
        ReleaseLeavers();
        FloatNewcomers();
    }

    /// <summary>Returns whether a thing lies still on the water instead of bobbing.</summary>
    public bool CheckIfException(Draggable draggable) =>
        draggable.keyTag != null && Array.Exists(exceptionKeyTags, tag => tag == draggable.keyTag);

    /// <summary>Keeps a thing that bounces on land, such as a ball, from bouncing on the water.</summary>
    private void StopBouncing(Draggable item)
    {
        bool bounces = !item.kinematicWhenDown;
        if (!bounces) return;
        item.kinematicWhenDown = true;
        savedKinematicWhenDown.Add(new SaveKinematicWhenDown { draggable = item, objectFloating = this });
    }

    /// <summary>Forgets what has left the water, and lets it bounce again if it did so before.</summary>
    private void ReleaseLeavers()
    {
        foreach (DraggableTween left in draggablesTween.FindAll(floating => !IsHere(floating.draggable)))
        {
            left.Stop();
            draggablesTween.Remove(left);
        }
        foreach (SaveKinematicWhenDown left in savedKinematicWhenDown.FindAll(stilled => !IsHere(stilled.draggable)))
        {
            left.draggable.OrNone()?.kinematicWhenDown = false;
            savedKinematicWhenDown.Remove(left);
        }
    }

    /// <summary>Lets things and people bob that came here without falling in.</summary>
    private void FloatNewcomers()
    {
        foreach (Draggable item in placementCollider!.GetChildDraggables())
        {
            if (item.IsRespawning) FloatOnceRespawned(item);
            else if (IsPersonPutBack(item)) Add(item)?.Restart();
        }
    }

    /// <summary>Lets a thing bob once it has grown back to its full size.</summary>
    private void FloatOnceRespawned(Draggable item)
    {
        item.onRespawned -= FloatAfterRespawn; // it may have been seen here before
        item.onRespawned += FloatAfterRespawn;
    }

    /// <summary>
    /// Whether this is somebody who was away to be photographed for the strip of people. Anybody who falls in has a dynamic body instead,
    /// and is added when they touch the water.
    /// </summary>
    private static bool IsPersonPutBack(Draggable item) =>
        item.GetComponent<CharacterController>()?.GetComponent<Rigidbody2D>() is { BodyType: BodyType2D.Kinematic };

    /// <summary>Lets everything bob that lies on the water when the room has been loaded.</summary>
    private void RestartFloating()
    {
        ReleaseLeavers(); // somebody who swam here may have been called to another place meanwhile
        foreach (Draggable item in placementCollider!.GetChildDraggables()) Add(item);
        foreach (DraggableTween floating in draggablesTween) floating.Restart();
    }

    private void FloatAfterRespawn(Draggable item)
    {
        item.onRespawned -= FloatAfterRespawn;
        bool isRoomOpen = this != null;
        if (isRoomOpen && IsHere(item)) Add(item)?.Restart();
    }

    /// <summary>Takes a thing up among those that bob. The caller lets it fall in or restarts it.</summary>
    /// <returns>Null if the thing lies still, or bobs already.</returns>
    private DraggableTween? Add(Draggable item)
    {
        if (CheckIfException(item) || draggablesTween.Exists(floating => floating.draggable == item)) return null;
        var added = new DraggableTween(item, this);
        draggablesTween.Add(added);
        return added;
    }

    private bool IsHere(Draggable item) => item != null && item.Transform.Parent == Transform;

    private void PlaySplash(bool isPerson)
    {
        AudioController? splash = isPerson ? _personSplash : _thingSplash;
        splash.OrNone()?.Play();
    }

    private AudioController? Allocate(AudioClip? clip) => clip == null
        ? null : SoundManager.GetSoundManager()?.Allocate(clip, lockController: false, is3D: false, Transform);

    /// <summary>A thing that bounces on land, but not on the water: see <see cref="StopBouncing"/>.</summary>
    [Saved]
    public class SaveKinematicWhenDown
    {
        public Draggable draggable = null!;
        public Talloway15ObjectFloatingOnCollider objectFloating = null!; // only the save format asks for it
    }
}
