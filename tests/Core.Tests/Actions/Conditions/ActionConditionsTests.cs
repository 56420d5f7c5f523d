using Framework.Actions;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// <see cref="ActionConditions"/> raises different events for each kind of target. Here a bowl says "yum" to a bone, "no" to a ball, and
/// "hello" and "bye" to both.
/// </summary>
public class ActionConditionsTests : FrameworkTest
{
    // The indexes of the bowl's cases, in the order in which the constructor adds them.
    private const int FOR_BONE = 0;
    private const int FOR_ANYTHING = 2;

    public ActionConditionsTests() => Build(() =>
    {
        new GameObject("Bone").AddComponent<DataHolderInt>().values = [1];
        _ = new GameObject("Ball");
        DataHolderString diary = new GameObject("Bowl").AddComponent<DataHolderString>();
        ActionConditions bowl = diary.GameObject.AddComponent<ActionConditions>();
        bowl.AddCase(When.HeldInt.Is(1)).executeEvents.WritesIn(diary, "yum");
        bowl.AddCase(When.Name.Has("ball")).executeEvents.WritesIn(diary, "no");
        ActionConditions.Module anything = bowl.AddCase(When.Name.OfSource.Is("Bowl"));
        anything.executeEvents.WritesIn(diary, "hello");
        anything.revertEvents.WritesIn(diary, "bye");
    });

    private static ActionConditions Bowl => Find<ActionConditions>();

    private static string Said => Find<DataHolderString>().Read();

    [Fact]
    public void Each_visitor_gets_its_own_answer_also_after_leaving()
    {
        Bowl.Execute(Find<Transform>("Bone"));
        LeaveAndComeBack();
        Assert.Same(Find<Transform>("Bone"), Bowl.target);
        Bowl.ExecuteRevert();
        Bowl.Execute(Find<Transform>("Ball"));

        Assert.Equal("yum hello bye no hello", Said);
    }

    [Fact]
    public void A_module_counts_only_for_its_direction_and_while_it_is_enabled()
    {
        Bowl.modules[FOR_ANYTHING].type = ActionConditions.ModuleType.Revert;
        Bowl.ModuleSetActiveAll(true); // in spite of its name, this disables them
        Bowl.ModuleExclusiveActive(7); // there is none, so that all stay disabled
        Bowl.Execute(Find<Transform>("Bone"));
        Bowl.Revert();
        Assert.Equal("", Said);

        Bowl.ModuleExclusiveActive(FOR_ANYTHING);
        Bowl.ModuleToggleActive(FOR_BONE, false); // in spite of its name, this enables it
        Bowl.Execute();
        Bowl.Revert();
        Assert.Equal("yum bye", Said);
    }

    [Fact]
    public void Components_are_aimed_at_what_was_found_and_one_without_a_target_stops_nothing()
    {
        Transform bone = Find<Transform>("Bone");
        ActionGameObjectActivator hide = Bowl.GameObject.AddComponent<ActionGameObjectActivator>();
        DynamicGetComponent getter = Bowl.GameObject.AddComponent<DynamicGetComponent>();
        Bowl.modules[FOR_BONE].component = bone; // a Transform has no target that could be set
        Bowl.modules[FOR_ANYTHING].component = getter;
        Bowl.AddCase(When.IsActive.Yes).component = hide;

        Bowl.Execute(bone);
        Assert.Equal(1, ExpectError("Transform has no field with the name target on <b>Bowl</b>"));
        Assert.Equal((Bowl.Transform, bone), (getter.target, hide.target));

        Bowl.modules[FOR_BONE].component = null;
        Bowl.RoomManager_OnRoomBeforeSave(null);
        Assert.All([getter.target, hide.target, Bowl.target, Bowl.result], Assert.Null);
    }

    [Fact]
    public void A_bad_line_fails_its_own_module_only()
    {
        Bowl.modules[FOR_BONE].block = new RawConditions.Block("target"); // a condition has four words at least

        Bowl.Execute(Find<Transform>("Bone"));

        Assert.Equal("hello", Said);
        ExpectError("four words");
    }
}
