using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A sheet of water: what falls onto it dips in, comes up again and bobs until it is fetched. Fish swim off.</summary>
[Saved]
public partial class Talloway15ObjectFloatingOnCollider : Prop
{
    public Talloway15FishHandler? fishHandler;
    public AnimationCurve? animationCurve; // of the bobbing: out and back
    public KeyTag[] exceptionKeyTags = []; // these lie still
    public float fallSpeed; // units a second: down and up again
    public float floatingSpeed; // of the bobbing
    public float fallYClamp; // nothing dips below
    public float characterFloatingSubstractionValue = 0.4f; // units that people bob
    public AudioClip? characterInWaterSound;
    public AudioClip? itemInWaterSound;
    public PlacementCollider? placementCollider; // holds all that floats
    public List<SaveKinematicWhenDown> savedKinematicWhenDown = [];
    public List<DraggableTween> draggablesTween = [];

    private Collider2D? floatingCollider;
    private AudioController? characterInWaterAudioController;
    private AudioController? itemInWaterAudioController;

    protected override void Start()
    {
        placementCollider = GetComponent<PlacementCollider>();
        floatingCollider = GetComponent<Collider2D>();
        if (placementCollider is null || floatingCollider is null)
        {
            Debug.LogError("Placement Collider or Floating Collider are null", this);
            return;
        }
        characterInWaterAudioController = Allocate(characterInWaterSound);
        itemInWaterAudioController = Allocate(itemInWaterSound);
        WhenLoaded(RestartFloating);
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (floatingCollider is null || contact.Collider.OrNone()?.GetComponent<Draggable>() is not { } item) return;
        if (fishHandler.OrNone()?.ReturnToWater(item.GameObject) == true) return;

        if (!item.kinematicWhenDown) savedKinematicWhenDown.Add(new SaveKinematicWhenDown(item, this));
        if (!item.IsInHand && Add(item) is { } floating) floating.FallIn();
    }

    // However a thing leaves, by a finger or by a net, it is no longer held here.
    protected override void WhenChildrenChanged()
    {
        if (floatingCollider is null) return; // the room is still being put together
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

        // Somebody was photographed for the strip of people, and is back. Who still falls has yet to dip in, and what grows back
        // has yet to come.
        foreach (Draggable item in placementCollider!.GetChildDraggables())
        {
            if (item.IsRespawning)
            {
                item.onRespawned -= Item_OnRespawned;
                item.onRespawned += Item_OnRespawned;
            }
            else if (item.GetComponent<CharacterController>()?.GetComponent<Rigidbody2D>() is { BodyType: BodyType2D.Kinematic })
            {
                Add(item)?.Restart();
            }
        }
    }

    public bool CheckIfException(Draggable draggable) =>
        draggable.keyTag != null && Array.Exists(exceptionKeyTags, tag => tag == draggable.keyTag);

    /// <summary>All that lies on it bobs, also what was there from the beginning.</summary>
    private void RestartFloating()
    {
        WhenChildrenChanged(); // somebody who swam here may have been called to another place meanwhile
        foreach (Draggable item in placementCollider!.GetChildDraggables()) Add(item);
        foreach (DraggableTween floating in draggablesTween) floating.Restart();
    }

    // It has not fallen in.
    private void Item_OnRespawned(Draggable item)
    {
        item.onRespawned -= Item_OnRespawned;
        if (this != null && IsHere(item)) Add(item)?.Restart();
    }

    private DraggableTween? Add(Draggable item)
    {
        if (CheckIfException(item) || draggablesTween.Exists(floating => floating.draggable == item)) return null;
        var added = new DraggableTween(item, this);
        draggablesTween.Add(added);
        return added;
    }

    private bool IsHere(Draggable item) => item != null && item.Transform.Parent == Transform;

    private void Splash(bool isCharacter) =>
        (isCharacter ? characterInWaterAudioController : itemInWaterAudioController).OrNone()?.Play();

    private AudioController? Allocate(AudioClip? clip) => clip == null
        ? null : SoundManager.GetSoundManager()?.Allocate(clip, lockController: false, is3D: false, Transform);

    /// <summary>A ball that lies still while it is on the water; ashore it bounces again.</summary>
    [Saved]
    public class SaveKinematicWhenDown
    {
        public Draggable draggable = null!;
        public Talloway15ObjectFloatingOnCollider objectFloating = null!; // only the save format asks for it

        public SaveKinematicWhenDown() { }

        public SaveKinematicWhenDown(Draggable draggable, Talloway15ObjectFloatingOnCollider objectFloating)
        {
            this.draggable = draggable;
            this.objectFloating = objectFloating;
            draggable.kinematicWhenDown = true;
        }
    }
}
