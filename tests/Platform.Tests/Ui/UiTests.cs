using System.Numerics;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;

namespace Yearlight.Platform.Ui;

public sealed class UiTests
{
    private readonly UiFixture _ui = new();

    [Fact]
    public void A_node_lies_where_its_layout_says_in_windows_of_all_shapes()
    {
        UiNode box = _ui.Screen.Add(new UiNode().At(100, 50, 200, 40));
        _ui.Frame();
        Assert.Equal(new Vector2(200, 650), box.CanvasPosition);

        UiHost.I.Resize(2000, 720);         // wider: the standard screen stays in the middle
        Assert.Equal(new Vector2(560, 650), box.CanvasPosition);
        Assert.Equal(new Vector2(2000, 720), UiHost.I.CanvasSize);
        UiHost.I.Resize(640, 360);
        Assert.Equal(0.5f, UiHost.I.Density);
    }

    [Fact]
    public void A_new_scene_has_started_and_has_its_places_before_its_first_picture()
    {
        Stack row = new() { Gap = 10 };
        Late late = new();
        _ui.Host.Scenes.Register("next", () => new OneScreen(row));
        row.AddAll(new UiNode().Sized(100, 40), late);
        _ui.Host.Scenes.Load("next");
        _ui.Frame();
        Assert.Equal((110, true), (late.Position.X - late.Size.X * late.Pivot.X, late.IsReady));
    }

    [Fact]
    public void The_foremost_node_that_takes_the_pointer_is_clicked_and_a_closed_group_lets_it_through()
    {
        List<string> clicks = [];
        _ui.Screen.Add(new UiNode().At(0, 0, 300, 300).OnClick(() => clicks.Add("back")));
        UiNode group = _ui.Screen.Add(new UiNode().At(0, 0, 300, 300));
        group.Add(new UiNode().At(50, 50, 100, 100).OnClick(() => clicks.Add("front")));

        _ui.ClickAt(100, 100);
        group.InputEnabled = false;
        _ui.ClickAt(100, 100);
        group.InputEnabled = true;
        group.ActiveSelf = false;
        _ui.ClickAt(100, 100);
        Assert.Equal(["front", "back", "back"], clicks);
    }

    [Fact]
    public void After_a_click_that_fails_the_game_goes_on()
    {
        int clicks = 0;
        _ui.Screen.Add(new UiNode().At(0, 0, 300, 300).OnClick(() => _ = 1 / clicks++));
        _ui.ClickAt(100, 100);
        _ui.ClickAt(100, 100);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void Pulling_a_button_scrolls_its_list_and_clicks_nothing()
    {
        ScrollView view = _ui.Screen.Add(new ScrollView().At(0, 0, 200, 200));
        view.Content.Size = new Vector2(200, 600);
        view.VerticalPosition = 1;
        int clicks = 0;
        view.Content.Add(new UiNode().At(0, 0, 200, 100).OnClick(() => clicks++));

        _ui.MoveTo(100, 90);
        _ui.Press();
        _ui.MoveTo(100, 40);
        Assert.Equal(1 - 50 / 400f, view.VerticalPosition, 3);
        _ui.Press(false);
        Assert.Equal(0, clicks);
        _ui.ClickAt(100, 40);
        Assert.Equal(1, clicks);
        _ui.ClickAt(100, 60);               // the button ends here now
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_text_field_takes_composed_text_and_editing_keys_while_it_has_the_keyboard()
    {
        TextField field = _ui.Screen.Add(new TextField { MaxLength = 6 }.At(0, 0));
        _ui.Type("lost");
        _ui.ClickAt(30, 30);
        _ui.Type("望潮的𠮷");                // the last one takes two places
        _ui.Type("", Key.LeftArrow, Key.Backspace);
        _ui.Type("渡客人");
        Assert.Equal("望潮渡客𠮷", field.Content);
        _ui.Type("", Key.End, Key.Backspace);
        Assert.Equal("望潮渡客", field.Content);

        _ui.ClickAt(900, 600);
        Assert.Null(UiHost.I.Typing);
    }

    [Theory]
    [InlineData("一战定灯，一灯一年", 80, "一战定灯，|一灯一年")]          // a comma hangs over the end
    [InlineData("one lamp burns", 100, "one lamp |burns")]
    [InlineData("岁灯\r\n灯", 400, "岁灯|灯")]
    [InlineData("<color=lamp>岁</color>灯<b>", 0, "岁灯<b>")]
    public void Text_breaks_its_lines_as_readers_expect(string text, float width, string lines)
    {
        TextLayout layout = new();
        layout.Build(text, "body", width / 20, 0, isRich: true);
        Assert.Equal(lines, string.Join('|', layout.Lines.Select(line =>
            string.Concat(layout.Letters.Skip(line.First).Take(line.Count).Select(letter => (char)letter.Code)))));
        Assert.All(layout.Lines, line => Assert.Equal(0, line.Count == 0 ? 0 : layout.Letters[line.First].X, 3));
    }

    [Fact]
    public void A_line_without_room_ends_in_dots()
    {
        TextLayout layout = new();
        layout.Build("望潮渡客\n望潮渡客人", "body", 0, 0, isRich: false);
        layout.Cut("body", 4);
        Assert.Equal([(0, 4, 4f), (4, 4, 3.5f)], layout.Lines.Select(line => (line.First, line.Count, line.Width)));
        Assert.Equal((4f, '…'), (layout.Width, (char)layout.Letters[7].Code));
    }

    [Fact]
    public void A_clip_calls_its_events_once_in_order_and_may_start_the_next_one()
    {
        List<string> calls = [];
        UiClips clips = _ui.Screen.Add(new UiClips());
        clips["round"] = new UiClip(1).AtEnd(() => clips.Play("fight")).At(0.5f, () => calls.Add("voice"));
        clips["fight"] = new UiClip(0.5f, time => calls.Add($"pose {time:0.0}")).AtEnd(() => calls.Add("end"));

        clips.Play("round");
        for (int i = 0; i < 7; i++) _ui.Frame(0.3);
        Assert.Equal(["voice", "pose 0.0", "pose 0.3", "pose 0.5", "end"], calls);
        Assert.False(clips.IsPlaying);
    }

    [Fact]
    public void What_reaches_over_the_edge_of_a_clipping_box_is_cut_off()
    {
        ClipBox view = _ui.Screen.Add(new ClipBox().At(0, 0, 100, 100));
        view.Add(new Image(UiPainter.White, 80, 80).Middle(40, 40));
        view.Add(new Image(UiPainter.White, 80, 80) { Rotation = 45 }.Middle(40, 40));
        view.Add(new Image(UiPainter.White, 80, 80).Middle(200, 0));
        _ui.Frame();

        Brush brush = _ui.Paint();
        Assert.True(brush.QuadCount is > 1 and < 6);
        foreach (Vertex corner in brush.Vertices)
        {
            Assert.InRange(corner.Place.X, -640.01f, -539.99f);
            Assert.InRange(corner.Place.Y, 259.99f, 360.01f);
        }
    }

    [Fact]
    public void A_still_screen_of_a_hundred_nodes_allocates_nothing()
    {
        for (int i = 0; i < 50; i++)
        {
            _ui.Screen.Add(new Image(UiPainter.White, 40, 40));
            _ui.Screen.Add(new Text("灯 lamp 10", "body", "#ffffff"));
        }
        Brush brush = new();
        void Frame()
        {
            _ui.Frame();
            brush.Clear();
            UiHost.I.Paint(brush);
        }
        for (int i = 0; i < 200; i++) Frame();
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - bytes);
    }

    private sealed class OneScreen(UiNode screen) : Scene
    {
        public override void Build(World world) => Canvas.Show(screen);
    }

    private sealed class Late : UiNode
    {
        public bool IsReady { get; private set; }

        protected override void Started() => IsReady = true;
    }
}
