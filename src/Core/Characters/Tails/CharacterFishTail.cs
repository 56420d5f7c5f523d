using Framework.Custom;

namespace Framework.Extensions;

/// <summary>
/// A fish tail that a person wears in place of their legs. Somebody who stands floats above the ground and bobs up and down, and somebody
/// who is dropped sinks slowly. Tails are never saved: before a save, the wearer gets their legs back.
/// </summary>
public partial class CharacterFishTail : Behaviour
{
    private const float TAU = MathF.Tau;
    private const float WATER_DRAG = 2;
    private const float SHARE_OF_WAY = 0.1f; // by which the body comes nearer in each frame to the height at which it floats
    private const float HANGING_HEIGHT = 0.1f; // units above the hips, for all but babies

    public float baseOffset = 0.35f; // units by which the body is raised while the wearer stands
    public float hoverSpeed = 0.5f; // radians a second; the body bobs once in a full circle
    public float hoverHeight = 0.25f; // units that the body bobs up and down from its middle
    public SpriteRenderer mainRenderer = null!;
    public Sprite mainSpriteZero = null!; // the tail of somebody who stands
    public Sprite mainSpriteOne = null!; // the tail of somebody who sits
    public SpriteLayer[] layers = []; // the fins

    private CorvelleManager? _corvelleManager;
    private CharacterController? _character;
    private Rigidbody2D? _rigidBody;
    private Draggable? _draggable;
    private Transform? _body; // holds all pictures of the wearer, and moves up and down
    private Vector3 _floatingPosition; // where the body is going, from the wearer's position
    private bool _isHovering;
    private bool _equiped;
    private bool _isInitialized;
    private bool _isDragged; // a finger carries the wearer, whose body doesn't float then

    public bool Equiped => _equiped;

    /// <summary>Hides the legs again, because the wearer has shown them as they started after the tail was put on.</summary>
    protected override void Start()
    {
        if (!_equiped) return;

        // After each change of clothes, the wearer's menu offers to take off their trousers. Only a later listener can hide that button.
        StopFollowingOutfits();
        FollowOutfits();
        ReplaceLegs();
    }

    protected override void Update(float seconds)
    {
        if (_corvelleManager == null || _isDragged || _body == null) return;
        float angle = Time.Now * hoverSpeed;
        bool isBobbing = _isHovering && _corvelleManager.enableFishTails;
        _floatingPosition.Y = isBobbing ? (2 - MathF.Cos(angle)) * hoverHeight : 0;
        if (_character is { state: CharacterState.Standing }) _floatingPosition.Y += baseOffset;
        _body.LocalPosition += (_floatingPosition - _body.LocalPosition) * SHARE_OF_WAY;
        foreach (SpriteLayer fin in layers) fin.Swing(angle / TAU % 1);
    }

    protected override void WhenDestroyed() => StopFollowingWearer();

    public void Init(CorvelleManager manager, RoomManager? roomManager, CharacterController character)
    {
        _corvelleManager = manager;
        _character = character;
        _isInitialized = true;

        // This can't wait for Start, which doesn't run while the wearer is shut into something.
        HideFlags = NEVER_SAVE;
        foreach (Transform part in GetComponentsBelow<Transform>(includeInactive: true)) part.GameObject.HideFlags = NEVER_SAVE;
    }

    /// <summary>Puts the tail on its wearer, and hides their legs.</summary>
    /// <param name="forced">Whether this happens even if the tail is switched off.</param>
    public void EquipAndSetup(bool forced)
    {
        if ((!IsEnabled && !forced) || _character == null) return;
        _rigidBody = _character.GetComponent<Rigidbody2D>();
        _body = _character.Transform.GetChild(0);
        _menu = _character.Transform.Children.Select(part => part.GetComponent<ContextMenu>()).FirstOrDefault(menu => menu != null);
        _draggable = _character.GetComponent<Draggable>();
        FollowWearer();

        GameObject.IsActiveSelf = true;
        if (_body.Children is [_, var build, ..]) Transform.LocalScale = build.LocalScale.WithZ(1); // tells how broad the wearer is
        Transform.LocalPosition = _character.age == CharacterAge.Baby ? default : new Vector3(0, HANGING_HEIGHT, 0);
        Transform.LocalAngle = 0;
        _equiped = true;
        _isDragged = _draggable is { IsInHand: true };
        HideLegs();
    }

    /// <summary>Gives the wearer their legs back, and destroys the tail.</summary>
    public void UnequipAndDestroy()
    {
        if (!IsEnabled || _character == null) return;
        ShowLegs();
        StopFollowingWearer();
        _equiped = false;
        DestroyNow(GameObject);
    }

    /// <summary>Makes the wearer as they are on land, so that they can be saved.</summary>
    public void ShowLegs()
    {
        if (!_equiped) return;
        SetLegsActive(true);
        StopFloating();
        if (_isInitialized) SetWeight(_draggable?.gravityScale ?? 1, drag: 0);
        ShowPantsButton();
        ShowLegwear(true);
        ShowPantsArea(true);
    }

    /// <summary>Shows the tail in place of the legs again.</summary>
    public void HideLegs()
    {
        if (!_equiped) return;
        ReplaceLegs();
        ShowState();
    }

    private void FollowWearer()
    {
        _draggable?.onPointerDrag += Draggable_onPointerDrag;
        _draggable?.onPointerUp += Draggable_onPointerUp;
        _draggable?.OnPlacedOnGround += Draggable_OnPlacedOnGround;
        _draggable?.OnFellDown += Draggable_OnFellDown;
        _character!.onBodyStateChanged += Character_onBodyStateChanged;
        FollowOutfits();
    }

    private void StopFollowingWearer()
    {
        _draggable?.onPointerDrag -= Draggable_onPointerDrag;
        _draggable?.onPointerUp -= Draggable_onPointerUp;
        _draggable?.OnPlacedOnGround -= Draggable_OnPlacedOnGround;
        _draggable?.OnFellDown -= Draggable_OnFellDown;
        _character?.onBodyStateChanged -= Character_onBodyStateChanged;
        StopFollowingOutfits();
    }

    private void ReplaceLegs()
    {
        SetLegsActive(false);
        if (_isInitialized) SetWeight(_corvelleManager?.corvelleManagerData.OrNone()?.underwaterGravity ?? 1, WATER_DRAG);
        HidePantsButton();
        ShowLegwear(false);
        ShowPantsArea(false);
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
        RaiseTouchArea();
    }

    private void StopFloating()
    {
        _isHovering = false;
        _body!.LocalPosition = default;
        LowerTouchArea();
    }

    private void Character_onBodyStateChanged(CharacterBase character, CharacterState state)
    {
        if (IsEnabled) ShowState();
    }

    private void Draggable_onPointerDrag(DragInputData drag)
    {
        if (!IsEnabled || !_isInitialized) return;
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
    /// A fin, which swings to and fro. Each measure exists twice: the fields with "Zero", and <see cref="strength"/>, are for a wearer who
    /// stands, and those with "One" are for a wearer who sits.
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
        public bool isOne; // the wearer sits

        internal void Pose(bool sits)
        {
            isOne = sits;
            renderer.OrNone()?.Transform.LocalPosition = (sits ? offsetOne : offsetZero).WithZ(0);
        }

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
