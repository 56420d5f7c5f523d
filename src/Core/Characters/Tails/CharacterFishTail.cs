using Framework.Custom;

namespace Framework.Extensions;

/// <summary>
/// A fish tail that a person wears in place of their legs. Somebody who stands floats above the ground and bobs up and down, and somebody
/// who is dropped sinks slowly.
/// </summary>
/// <remarks>
/// <see cref="CorvelleManager"/> puts a new tail on a person with <see cref="Init"/> and <see cref="EquipAndSetup"/>, and takes it off with
/// <see cref="UnequipAndDestroy"/>. Tails are never saved: <see cref="ShowLegs"/> is called before each save, and <see cref="HideLegs"/>
/// after it if the game goes on.
/// </remarks>
public partial class CharacterFishTail : Behaviour
{
    private const float WATER_DRAG = 2;
    private const float SHARE_PER_FRAME = 0.1f; // how much of the way to the height at which it floats the body goes in each frame
    private const float HANGING_HEIGHT = 0.1f; // units above the hips, for all but babies

    public float baseOffset = 0.35f; // units by which somebody who stands is higher than the ground, without the bobbing
    public float hoverSpeed = 0.5f; // radians a second; the body bobs once in a full circle
    public float hoverHeight = 0.25f; // units; the body bobs up and down between one and three times this height
    public SpriteRenderer mainRenderer = null!;
    public Sprite mainSpriteZero = null!; // the tail of somebody who stands
    public Sprite mainSpriteOne = null!; // the tail of somebody who sits
    public SpriteLayer[] layers = []; // the fins

    private CorvelleManager? _corvelleManager;
    private CharacterController? _character; // the wearer
    private Rigidbody2D? _rigidBody;
    private Draggable? _draggable;
    private Transform? _body; // holds all pictures of the wearer, also this tail, and moves up and down
    private PantsButton? _pantsButton;
    private RaisedTouchArea? _touchArea;

    private bool _isHovering; // the wearer stands where they were put down, and bobs up and down
    private bool _isDragged; // a finger carries the wearer, and the tail doesn't move

    /// <summary>Whether somebody wears the tail. It needn't be seen: while a room is saved, the wearer has legs.</summary>
    public bool Equiped { get; private set; }

    protected override void Start()
    {
        if (!Equiped) return;

        // After each change of clothes, the wearer's menu offers to take off their trousers. Only a later listener can hide that button.
        StopListeningToOutfits();
        ListenToOutfits();

        ReplaceLegs(); // once more: a wearer who starts after the tail was put on has shown their legs
    }

    protected override void Update(float seconds)
    {
        if (_corvelleManager == null || _isDragged || _body == null) return;
        float angle = Time.Now * hoverSpeed;
        _body.LocalPosition += (new Vector3(0, FloatingHeight(angle), 0) - _body.LocalPosition) * SHARE_PER_FRAME;

        float shareOfCircle = angle / MathF.Tau % 1;
        foreach (SpriteLayer fin in layers) fin.Swing(shareOfCircle);
    }

    protected override void WhenDestroyed() => StopListeningToWearer();

    /// <summary>Prepares a new tail for its wearer. This has to be called before <see cref="EquipAndSetup"/>.</summary>
    /// <param name="roomManager">Not used.</param>
    public void Init(CorvelleManager manager, RoomManager? roomManager, CharacterController character)
    {
        _corvelleManager = manager;
        _character = character;

        // This can't wait for Start, which doesn't run while the wearer is shut into something.
        HideFlags = NEVER_SAVE;
        foreach (Transform part in GetComponentsBelow<Transform>(includeInactive: true)) part.GameObject.HideFlags = NEVER_SAVE;
    }

    /// <summary>Puts the tail on its wearer, and hides their legs.</summary>
    /// <param name="forced">Whether this happens even if this component is switched off.</param>
    public void EquipAndSetup(bool forced)
    {
        if ((!IsEnabled && !forced) || _character == null) return;
        FindPartsOf(_character);
        ListenToWearer();
        GameObject.IsActiveSelf = true;
        FitTo(_character);
        Equiped = true;
        _isDragged = _draggable is { IsInHand: true };
        HideLegs();
    }

    /// <summary>Gives the wearer their legs back, and destroys the tail.</summary>
    public void UnequipAndDestroy()
    {
        if (!IsEnabled || _character == null) return;
        ShowLegs();
        StopListeningToWearer();
        Equiped = false;
        DestroyNow(GameObject);
    }

    /// <summary>Makes the wearer as they are on land, so that they can be saved: they have legs and trousers, and don't float.</summary>
    public void ShowLegs()
    {
        if (!Equiped) return;
        SetLegsActive(true);
        StopFloating();
        SetWeight(_draggable?.gravityScale ?? 1, drag: 0);
        ShowTrousers();
    }

    /// <summary>Makes the wearer as they are under water, after <see cref="ShowLegs"/>.</summary>
    public void HideLegs()
    {
        if (!Equiped) return;
        ReplaceLegs();
        ShowState();
    }

    /// <summary>Returns how high above the wearer's place the body should be now, in units.</summary>
    /// <param name="angle">How far the body has come in its bobbing, in radians.</param>
    private float FloatingHeight(float angle)
    {
        bool isStanding = _character is { state: CharacterState.Standing };
        bool isBobbing = _isHovering && _corvelleManager!.enableFishTails;
        float height = isBobbing ? (2 - MathF.Cos(angle)) * hoverHeight : 0;
        return isStanding ? height + baseOffset : height; // also somebody who still sinks after a fall
    }

    private void FindPartsOf(CharacterController wearer)
    {
        _rigidBody = wearer.GetComponent<Rigidbody2D>();
        _body = wearer.Transform.GetChild(0);
        _draggable = wearer.GetComponent<Draggable>();
        _touchArea = new RaisedTouchArea(_draggable);
        ContextMenu? menu = wearer.Transform.Children.Select(part => part.GetComponent<ContextMenu>()).FirstOrDefault(found => found != null);
        _pantsButton = new PantsButton(menu);
    }

    /// <summary>Makes the tail as broad as its wearer, and hangs it to their hips.</summary>
    private void FitTo(CharacterController wearer)
    {
        if (_body!.Children is [_, var build, ..]) Transform.LocalScale = build.LocalScale.WithZ(1); // this part only tells the build
        Transform.LocalPosition = wearer.age == CharacterAge.Baby ? default : new Vector3(0, HANGING_HEIGHT, 0);
        Transform.LocalAngle = 0;
    }

    /// <summary>Hides the legs and the trousers, and lets the wearer sink as slowly as in water.</summary>
    private void ReplaceLegs()
    {
        SetLegsActive(false);
        SetWeight(_corvelleManager?.corvelleManagerData.OrNone()?.underwaterGravity ?? 1, WATER_DRAG);
        HideTrousers();
    }

    private void SetLegsActive(bool active)
    {
        _character!.LegLeft?.GameObject.IsActiveSelf = active;
        _character.LegRight?.GameObject.IsActiveSelf = active;
    }

    private void SetWeight(float gravity, float drag)
    {
        if (_rigidBody == null) return;
        _rigidBody.GravityScale = gravity;
        _rigidBody.LinearDrag = drag;
    }

    /// <summary>Poses the tail as its wearer is posed. In bed, it is hidden.</summary>
    private void ShowState()
    {
        CharacterState state = _character!.state;
        bool sits = state == CharacterState.Sitting;
        GameObject.IsActiveSelf = !state.IsLying();
        mainRenderer.OrNone()?.Sprite = sits ? mainSpriteOne : mainSpriteZero;
        foreach (SpriteLayer fin in layers) fin.Pose(sits);
        if (state == CharacterState.Standing) StartFloating();
        else StopFloating();
    }

    private void StartFloating()
    {
        _isHovering = true;
        float middleOfBobbing = baseOffset + 2 * hoverHeight;
        _touchArea!.Raise(middleOfBobbing);
    }

    private void StopFloating()
    {
        _isHovering = false;
        _body!.LocalPosition = default;
        _touchArea!.Lower();
    }

    private void ListenToWearer()
    {
        _draggable?.onPointerDrag += Draggable_onPointerDrag;
        _draggable?.onPointerUp += Draggable_onPointerUp;
        _draggable?.OnPlacedOnGround += Draggable_OnPlacedOnGround;
        _draggable?.OnFellDown += Draggable_OnFellDown;
        _character!.onBodyStateChanged += Character_onBodyStateChanged;
        ListenToOutfits();
    }

    private void StopListeningToWearer()
    {
        _draggable?.onPointerDrag -= Draggable_onPointerDrag;
        _draggable?.onPointerUp -= Draggable_onPointerUp;
        _draggable?.OnPlacedOnGround -= Draggable_OnPlacedOnGround;
        _draggable?.OnFellDown -= Draggable_OnFellDown;
        _character?.onBodyStateChanged -= Character_onBodyStateChanged;
        StopListeningToOutfits();
    }

    private void Character_onBodyStateChanged(CharacterBase character, CharacterState state)
    {
        if (IsEnabled) ShowState();
    }

    private void Draggable_onPointerDrag(DragInputData drag)
    {
        if (!IsEnabled) return;
        _isDragged = true;
        StopFloating();
    }

    private void Draggable_onPointerUp(UpInputData release) => _isDragged = false;

    private void Draggable_OnPlacedOnGround(PlacementCollider ground) => FloatAgain();

    private void Draggable_OnFellDown(Contact2D contact, DraggableBase fallen) => FloatAgain();

    private void FloatAgain()
    {
        if (IsEnabled && _character is { state: CharacterState.Standing }) StartFloating();
    }

    /// <summary>
    /// A fin that swings to and fro. It has one pose for a wearer who stands, in the fields with "Zero" and <see cref="strength"/>, and
    /// another for a wearer who sits, in the fields with "One".
    /// </summary>
    public class SpriteLayer
    {
        public SpriteRenderer? renderer;
        public Vector2 offsetZero; // units from the hips
        public Vector2 offsetOne;
        public float rotationZero; // degrees
        public float rotationOne;
        public AnimationCurve pattern = new(); // the swing, from -1 to 1, while the wearer bobs up and down once, which is from 0 to 1
        public float strength; // the farthest swing, in degrees
        public float strengthOne;
        public bool isOne; // whether the fin has the pose for a wearer who sits

        internal void Pose(bool sits)
        {
            isOne = sits;
            renderer.OrNone()?.Transform.LocalPosition = (sits ? offsetOne : offsetZero).WithZ(0);
        }

        /// <summary>Turns the fin to where it is at a moment of its swing.</summary>
        /// <param name="fraction">How much of the pattern has passed, from 0 to 1.</param>
        internal void Swing(float fraction)
        {
            if (renderer == null) return;
            float farthestSwing = isOne ? strengthOne : strength;
            float middleAngle = isOne ? rotationOne : rotationZero;
            renderer.Transform.LocalAngle = middleAngle + pattern.Evaluate(fraction) * farthestSwing;
        }
    }
}
