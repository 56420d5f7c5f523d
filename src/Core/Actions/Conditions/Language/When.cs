using Framework.Extensions;

namespace Framework.Actions;

/// <summary>
/// Lists every property that conditions can ask about, and lets content write conditions that the compiler checks. They are about the
/// target of a check, or with <c>OfSource</c> about its source.
/// <code>
/// RawConditions.Block treat = When.HeldString.Is("bone") | (When.IsFoodItem.Yes &amp; When.FoodBurned.No);
/// RawConditions.Block awake = When.HeldBool.OfSource.At(1).Yes &amp; When.CharAge.Is(CharacterAge.Child);
/// RawConditions.Block open = When.Member((ActionTransform door) => door.isOn).Yes;
/// </code>
/// </summary>
public static partial class When
{
    // A new property needs no more than a field here, because reflection finds it. Each consists of the property's word in save files,
    // which can't be changed later, and a function that reads the value from a component of the object. If the object has no such
    // component, or the function returns null, no condition about the property holds. But if the function of a Text returns null, "is_not"
    // and "has_not" hold. Presence asks whether there is such a component. A Search says where else to look for it. These methods are in
    // When.Readers.cs.

    // Any object

    public static readonly TextQuestion Name = Text<Transform>("name", it => it.Name);
    public static readonly FlagQuestion IsActive = Flag<Transform>("gameobject_active", it => it.GameObject.IsActiveSelf);
    public static readonly FlagQuestion HasChild = Flag<Transform>("has_child", it => it.ChildCount > 0);
    public static readonly ColorQuestion RendererColor = Colour<SpriteRenderer>("renderer_color", it => it.GetUnlitColor());
    public static readonly TextQuestion SpriteName = Text<SpriteRenderer>("renderer_spritename", it => it.Sprite.OrNone()?.Name);
    public static readonly ColorQuestion ParticlesColor = Colour<Transform>("particles_color", StartColor);

    // Sockets

    public static readonly FlagQuestion IsSocket = Presence<Socket>("is_socket");
    public static readonly FlagQuestion HasSocket = Presence<Socket>("has_socket", Search.OwnThenDown);
    public static readonly FlagQuestion InSocket = Presence<Socket>("in_socket", Search.Up);
    public static readonly TextQuestion SocketTag = new() { Name = "socket_tag", Test = On<Socket>(AnyTagPasses) };
    public static readonly NumberQuestion<int> SocketCount = Number<Socket>("socket_count", it => it.Count);
    public static readonly FlagQuestion SocketEnabled = Flag<Socket>("socket_enabled", it => it.IsEnabled);

    // People. These also work for any part of a person, such as a hand.

    public static readonly FlagQuestion IsCharacter = Presence<CharacterController>("is_character", Search.OwnThenUp);
    public static readonly ChoiceQuestion<CharacterGender> CharGender =
        Trait<CharacterGender>("char_gender", it => (int)it.gender);
    public static readonly ChoiceQuestion<CharacterAge> CharAge = Trait<CharacterAge>("char_age", it => (int)it.age);
    public static readonly FlagQuestion CharStanding = BodyState("char_standing", CharacterState.Standing);
    public static readonly FlagQuestion CharSitting = BodyState("char_sitting", CharacterState.Sitting);
    public static readonly FlagQuestion CharSleeping = BodyState("char_sleeping", CharacterState.Sleeping);
    public static readonly FlagQuestion IsMannequin = Presence<CharacterMannequin>("is_mannequin", Search.OwnThenUp);

    // Food, liquids and plants

    public static readonly FlagQuestion IsFoodItem = Presence<FoodItem>("is_fooditem");
    public static readonly FlagQuestion FoodFull = Flag<FoodItem>("food_full", it => it.IsFull);
    public static readonly FlagQuestion FoodBurned = Flag<FoodItem>("food_burned", it => it.isBurned);
    public static readonly FlagQuestion FoodCooked = Flag<FoodItem>("food_cooked", it => it.isCooked);
    public static readonly FlagQuestion FoodPlated = Flag<FoodItem>("food_plated", it => it.isPlated);

    /// <summary>Whether there is sauce or another condiment on the food.</summary>
    public static readonly FlagQuestion FoodCondimented = Flag<FoodItem>("food_condimented", ShowsCondiment);

    /// <summary>Whether the food can have condiments at all.</summary>
    public static readonly FlagQuestion FoodHasCondiments =
        Flag<FoodItem>("food_has_condiments", it => it.condiments?.Length > 0);
    public static readonly FlagQuestion IsLiquidItem = Presence<LiquidItem>("is_liquiditem");
    public static readonly FlagQuestion LiquidFull = Flag<LiquidItem>("liquid_full", it => Maths.Approximately(it.Percent, 1));
    public static readonly FlagQuestion LiquidEmpty = Flag<LiquidItem>("liquid_empty", it => Maths.Approximately(it.Percent, 0));

    /// <summary>How full the vessel is, from 0 to 1.</summary>
    public static readonly NumberQuestion<float> LiquidPercent = Decimal<LiquidItem>("liquid_percent", it => it.Percent);

    public static readonly FlagQuestion IsPlant = Presence<SeedPlant>("is_plant", Search.OwnThenDown);
    public static readonly FlagQuestion PlantGrowing = Flag<SeedPlant>("plant_growing", it => it.isGrowing);
    public static readonly FlagQuestion PlantGrown = Flag<SeedPlant>("plant_grown", it => it.grown);

    /// <summary>Whether something was sown.</summary>
    public static readonly FlagQuestion PlantSet = Flag<SeedPlant>("plant_set", it => it.hasBeenSetup);

    // Piles

    public static readonly FlagQuestion IsInStack = Flag<DraggableStackable>("stackable_is_in_stack", it => it.IsInStack);
    public static readonly FlagQuestion HasItemInStack =
        Flag<DraggableStackable>("stackable_has_item_in_stack", it => it.HasItemInStack);
    public static readonly FlagQuestion CanStackOnTop =
        Flag<DraggableStackable>("stackable_can_stack_on_top_of_this", it => it.canStackOnTopOfThis);

    // The state of things and of the room

    public static readonly NumberQuestion<float> Weight = Decimal<Rigidbody2D>("physics_weight", it => it.Mass);
    public static readonly FlagQuestion FirstComponentEnabled =
        Flag<Transform>("is_first_component_found_enabled", it => FirstScript(it)?.IsEnabled);
    public static readonly FlagQuestion IsDaytime = Flag<Transform>("is_daytime", _ => Environment?.isDaytime);

    /// <summary>How bright it is in the room, from 0 at night to 1 by day.</summary>
    public static readonly NumberQuestion<float> AmbientValue =
        Decimal<Transform>("ambient_value", _ => 1 - Environment?.flatLightManager?.GetRealAmbientAmount());

    // Kinds of things

    public static readonly FlagQuestion IsScrollable = Presence<Scrollable>("is_scrollable", Search.OwnThenUp);

    /// <summary>Whether the object looks different in a hand, such as an umbrella.</summary>
    public static readonly FlagQuestion IsContextual =
        Presence<DraggableContextualObject>("is_contextual", Search.OwnThenDown);
    public static readonly FlagQuestion IsBreakable = Presence<DraggableBreaker>("is_breakable");
    public static readonly FlagQuestion IsStackable = Presence<DraggableStackable>("is_stackable");
    public static readonly FlagQuestion IsDraggable = Presence<Draggable>("is_draggable");

    // The values in a thing's data holder. A check counts as reading the value, so the holder's next GetValue() reads the one after it.

    public static readonly TextQuestion HeldKeyTag =
        Held<TextQuestion, KeyTag>("dataholder_keytag", (tag, line) => line.Compare(tag.OrNone()?.Name));
    public static readonly TextQuestion HeldString =
        Held<TextQuestion, string>("dataholder_string", (it, line) => line.Compare(it));
    public static readonly FlagQuestion HeldBool = Held<FlagQuestion, bool>("dataholder_bool", (it, line) => line.Compare(it));
    public static readonly NumberQuestion<int> HeldInt =
        Held<NumberQuestion<int>, int>("dataholder_int", (it, line) => line.Compare(it));
    public static readonly NumberQuestion<float> HeldFloat =
        Held<NumberQuestion<float>, float>("dataholder_float", (it, line) => line.Compare(it));
    public static readonly ColorQuestion HeldColor =
        Held<ColorQuestion, Color>("dataholder_color", (it, line) => line.Compare(it));

    // Any public field or property of any component. Content asks for these through Member and LengthOf. An enumeration and a whole number
    // are read in the same way, but saved conditions have a word for each.

    private static readonly TextQuestion _string =
        AnyMember<TextQuestion>("_string", type => type == typeof(string), (it, line) => line.Compare((string?)it));
    private static readonly FlagQuestion _bool =
        AnyMember<FlagQuestion>("_bool", type => type == typeof(bool), (it, line) => line.Compare((bool)it!));
    private static readonly NumberQuestion<int> _int = AnyMember<NumberQuestion<int>>("_int", IsWholeNumber, CompareWholeNumber);
    private static readonly NumberQuestion<float> _float =
        AnyMember<NumberQuestion<float>>("_float", type => type == typeof(float), (it, line) => line.Compare((float)it!));
    private static readonly NumberQuestion<int> _enum = AnyMember<NumberQuestion<int>>("_enum", IsWholeNumber, CompareWholeNumber);
    private static readonly NumberQuestion<int> _arrayLength =
        AnyMember<NumberQuestion<int>>("_array_length", type => type.IsArray, (it, line) => line.Compare(((Array?)it)?.Length ?? 0));
}
