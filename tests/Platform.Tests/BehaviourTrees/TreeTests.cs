namespace Yearlight.Platform.BehaviourTrees;

public sealed class TreeTests
{
    private static readonly TreeLoader Loader = new TreeLoader().Register<Step>().Mirror("left", "right");

    private static readonly List<string> Journal = [];

    public TreeTests() => Journal.Clear();

    [Fact]
    public void A_running_task_goes_on_without_asking_earlier_ones_again_and_the_tree_starts_anew_afterwards()
    {
        TreeTask tree = Loader.Load("test", """
            { "selector": [
                { "sequence": [ { "task": "Step", "name": "no", "result": "Failure" }, { "task": "Step", "name": "never" } ] },
                { "sequence": [ { "task": "Step", "name": "yes" }, { "task": "Step", "name": "long", "ticks": 2 }, { "task": "Step", "name": "end" } ] }, // comments are fine
            ] }
            """);

        TreeStatus[] answers = [tree.Tick(), tree.Tick(), tree.Tick(), tree.Tick()];

        Assert.Equal([TreeStatus.Running, TreeStatus.Running, TreeStatus.Success, TreeStatus.Running], answers);
        Assert.Equal(["no", "yes", "long", "end", "no", "yes", "long"], Journal);
    }

    [Fact]
    public void A_name_stands_for_its_branch_and_a_mirrored_one_has_its_sides_changed()
    {
        TreeTask tree = Loader.Load("test", """
            { "branches": { "go": { "task": "Step", "name": "right" }, "stay": { "not": "go" } },
              "selector": [ "stay", { "bothSides": "stay" }, { "bothSides": { "bothSides": "stay" } }, "go" ] }
            """);

        Assert.Equal(TreeStatus.Success, tree.Tick());
        Assert.Equal(["right", "right", "left", "right", "left", "left", "right", "right"], Journal);
    }

    [Theory]
    [InlineData("""{ "selector": [ { "task": "Jump" } ] }""", "unknown task \"Jump\"")]
    [InlineData("""{ "selector": [ { "task": "Step", "tick": 1 } ] }""", "$.selector[0]")]
    [InlineData("""{ "selector": [ { "sequence": 5 } ] }""", "$.selector[0]")]
    [InlineData("""{ "selector": [ """, "test")]
    [InlineData("""{ "selector": [ "rest" ] }""", "unknown branch \"rest\"")]
    [InlineData("""{ "branches": { "a": { "not": "b" }, "b": { "not": "a" } }, "selector": [ "a" ] }""", "contains itself")]
    public void A_mistake_in_a_tree_is_told_with_its_place(string text, string told) =>
        Assert.Contains(told, Assert.Throws<FormatException>(() => Loader.Load("test", text)).Message);

    private sealed class Step : TreeTask
    {
        public string name = "";
        public int ticks = 0;
        public TreeStatus result = TreeStatus.Success;
        private int _left;

        protected override void OnStart()
        {
            Journal.Add(name);
            _left = ticks;
        }

        protected override TreeStatus OnUpdate() => _left-- > 0 ? TreeStatus.Running : result;
    }
}
