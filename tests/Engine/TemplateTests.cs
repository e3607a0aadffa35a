/*
 * Checks that object trees survive copying and storing with their field values, and that links
 * within a tree lead to the new tree and not to the old one. MakeTemplate builds a tree with many
 * kinds of field, the tests copy it or send it through ContentWriter and ContentReader, and Check
 * compares the result with the same literal values, so the two methods have to be changed
 * together. Further tests damage stored names on purpose and set limits on the time and memory
 * that copies and idle objects may take.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class TemplateTests : EngineTest
{
    /// <summary>
    /// Runs before the first test of the class, so the component and record types nested below are
    /// registered before anything is copied or stored.
    /// </summary>
    static TemplateTests() => AuthoredTypes.Register(typeof(TemplateTests).Assembly);

    /// <summary>
    /// The links are of three sorts: down to the child and its component, back to the holder itself
    /// through the list, and out of the tree through outside. The first two have to be redirected
    /// in a copy, while the last has to stay as it is.
    /// </summary>
    static SceneObject MakeTemplate(SceneObject outside)
    {
        SceneObject root = SceneObject.Blueprint("root", rect: true), child = SceneObject.Blueprint("child");
        child.Transform.SetParent(root.Transform, false);
        child.Transform.LocalPosition = new Vector3(1, 2, 3);
        child.Layer = 5;
        child.SetActive(false);
        Holder inner = child.AddComponent<Holder>();
        Holder holder = root.AddComponent<Holder>();
        holder.Enabled = false;
        holder.number = 7;
        holder.bet = long.MaxValue;
        holder.mood = DayOfWeek.Friday;
        holder.maybe = 2.5f;
        holder.SetSecret("kept");
        holder.runtime = "lost";
        holder.inside = inner;
        holder.childObject = child;
        holder.outside = outside;
        holder.list = [inner, holder];
        holder.records = [new Record { place = new Vector2(4, 5), owner = inner, texts = ["a", "b"] }];
        holder.pair = new Pair { Left = child, Count = 3 };
        // The target method is given by name. Bind fixes the argument now, while BindValue passes
        // on whatever the event is invoked with, so Invoke() followed by Invoke(12) notes
        // "pressed" and then "12".
        holder.pressed.Bind(inner, "Note", "pressed");
        holder.counted.BindValue(inner, "Note");
        return root;
    }

    /// <summary>
    /// Works once per tree, because invoking the events adds to the notes: a second check of the
    /// same tree would find "pressed 12 pressed 12". A copy of a checked tree still passes, as
    /// notes is not carried over.
    /// </summary>
    static void Check(SceneObject copy, SceneObject? outside)
    {
        Holder holder = copy.GetComponent<Holder>()!;
        SceneObject child = copy.Transform.GetChild(0).SceneObject;
        Holder inner = child.GetComponent<Holder>()!;
        Assert.IsType<RectTransform>(copy.Transform);
        Assert.Equal((new Vector3(1, 2, 3), 5, false), (child.Transform.LocalPosition, child.Layer, child.ActiveSelf));
        Assert.Equal((7, long.MaxValue, DayOfWeek.Friday, 2.5f), (holder.number, holder.bet, holder.mood, holder.maybe));
        Assert.Equal(("kept", (string?)null, false), (holder.Secret, holder.runtime, holder.Enabled));
        Assert.Same(inner, holder.inside);
        Assert.Same(child, holder.childObject);
        Assert.Same(outside, holder.outside);
        Assert.Equal([inner, holder], holder.list);
        Record record = Assert.Single(holder.records!);
        Assert.Equal((new Vector2(4, 5), 2), (record.place, record.texts.Count));
        Assert.Same(inner, record.owner);
        Assert.Same(child, holder.pair.Left);
        holder.pressed.Invoke();
        holder.counted.Invoke(12);
        Assert.Equal("pressed 12", string.Join(' ', inner.notes));
    }

    [Fact]
    public void Copies_of_templates_and_live_objects_keep_authored_fields_and_inner_references()
    {
        SceneObject outside = new("outside");
        SceneObject template = MakeTemplate(outside);
        SceneObject copy = template.Copy(), again = copy.Copy();
        Assert.Equal(("root(Clone)", "root(Clone)(Clone)"), (copy.Name, again.Name));
        // Changes the first copy after the second was made from it. Check expects two texts in the
        // second, so this fails if the copies share a record or its list.
        copy.GetComponent<Holder>()!.records![0].texts.Add("c");
        Check(again, outside);
        Check(template.Copy(), outside);
        Assert.Same(again.GetComponent<Holder>(), again.Transform.Root.GetComponent<Holder>());
        // Copying through a component copies its whole object and returns the matching component
        // of the copy, here placed under outside.
        Holder second = again.GetComponent<Holder>()!.CopyObject(outside.Transform);
        Assert.Same(outside.Transform, second.Transform.Parent);
    }

    [Fact]
    public void Stored_templates_come_back_as_they_were()
    {
        // There is no outside object here, because the writer refuses a link that leads out of the
        // tree, as the last line of this test shows.
        byte[] data = ContentWriter.Write(MakeTemplate(null!));
        SceneObject template = ContentReader.ReadTree(data, "test", (_, _) => null);
        Assert.True(template.IsBlueprint);
        Check(template, null);
        Check(template.Copy(), null);
        Assert.Throws<InvalidOperationException>(() => ContentWriter.Write(MakeTemplate(new SceneObject("elsewhere"))));
    }

    [Fact]
    public void Unknown_names_in_stored_content_are_reported_and_the_rest_still_works()
    {
        SceneObject template = SceneObject.Blueprint("odd");
        template.AddComponent<Holder>().pressed.Bind(template.Transform, "Vanished");
        template.AddComponent<Holder>().number = 3;
        byte[] data = ContentWriter.Write(template);
        // The new name is as long as the old one, so the other bytes keep their positions and only
        // the name is wrong.
        byte[] changed = Replace(data, "number", "bumber");
        SceneObject read = ContentReader.ReadTree(changed, "test", (_, _) => null);
        // The value 3 was stored under a name that no field has now, so the field keeps its
        // default.
        Assert.Equal(0, read.GetComponents<Holder>()[1].number);
        // The missing method is reported when the event is invoked, and the call itself doesn't
        // throw.
        read.Copy().GetComponent<Holder>()!.pressed.Invoke();
        Assert.Contains("Vanished", Assert.Single(TakeErrors()));

        SceneObject gone = ContentReader.ReadTree(Replace(data, "TemplateTests+Holder", "TemplateTests+Folder"), "test", (_, _) => null);
        // Neither Holder can be made without its type, yet the object still loads and can be
        // copied.
        Assert.Single(gone.Copy().Components);
        Assert.All(TakeErrors(), e => Assert.Contains("Folder", e));
    }

    /// <summary>
    /// Latin1 maps each byte to one character and back, so binary data passes through the string
    /// unharmed. The assertion keeps a test from going on with data in which nothing was replaced.
    /// </summary>
    static byte[] Replace(byte[] data, string old, string changed)
    {
        string text = System.Text.Encoding.Latin1.GetString(data);
        Assert.Contains(old, text);
        return System.Text.Encoding.Latin1.GetBytes(text.Replace(old, changed));
    }

    [Fact]
    public void Three_thousand_objects_are_copied_in_under_ten_milliseconds()
    {
        SceneObject template = SceneObject.Blueprint("big");
        // Starting at 1 makes 2999 nodes, 3000 objects with the root. Two nodes in three get a
        // second Simple, which makes 4999 components in all.
        for (int i = 1; i < 3000; i++)
        {
            SceneObject node = SceneObject.Blueprint("node");
            node.Transform.SetParent(template.Transform, false);
            node.AddComponent<Simple>().size = i;
            if (i % 3 > 0)
                node.AddComponent<Simple>().label = "x";
        }
        // A first copy is made and dropped so that one-time work stays out of the measurement.
        template.Copy().DestroyNow();
        SceneObject? copy = null;
        Yardstick.AssertUnder(10, () => copy = template.Copy(), () => copy!.DestroyNow());
    }

    [Fact]
    public void Idle_objects_cost_nothing_and_a_frame_allocates_nothing()
    {
        for (int i = 0; i < 3000; i++)
        {
            SceneObject node = new("node");
            node.AddComponent<Simple>();
            if (i % 30 == 0)
                node.AddComponent<Ticking>();
        }
        Host.Step(200);
        // One object in 30 ticks, which is 100 of the 3000, and each ticks once in each of the 200
        // frames. This run also gets first-time work done before allocations are measured.
        Assert.Equal(100 * 200, Ticking.Count);
        Yardstick.AssertAllocates(0, () => Host.Step(200));
        Yardstick.AssertUnder(0.3, () => Host.Step());
    }

    [AuthoredRecord]
    public class Record
    {
        public Vector2 place;
        public Component? owner;
        public List<string> texts = [];
    }

    /// <summary>
    /// Carries no attribute, unlike Record, yet Check expects Left to be redirected to the child of
    /// the copy.
    /// </summary>
    public struct Pair
    {
        public SceneObject? Left;
        public int Count;
    }

    public class Holder : Component
    {
        public readonly List<string> notes = [];
        public int number;
        public long bet;
        public DayOfWeek mood;
        public float? maybe;
        public Holder? inside;
        public SceneObject? childObject;
        public SceneObject? outside;
        public List<Holder>? list;
        public Record[]? records;
        public Pair pair;
        public BoundEvent pressed = new();
        public BoundEvent<int> counted = new();
        /// <summary>
        /// The two attributes turn the usual choice round: this public field is left out of copies,
        /// and the private one below is included.
        /// </summary>
        [NotAuthored] public string? runtime;
        [Authored] string secret = "";

        public string Secret => secret;
        public void SetSecret(string value) => secret = value;
        /// <summary>
        /// Called only through the events, by its name, so renaming it breaks the bindings without
        /// a compile error. The object parameter lets it take both the string and the int.
        /// </summary>
        void Note(object what) => notes.Add(what.ToString()!);
    }

    public class Simple : Component
    {
        public float size = 1;
        public string label = "";
        public bool visible = true;
        public Vector3 offset;
        public Color color = Color.White;
    }

    class Ticking : Component
    {
        /// <summary>
        /// Shared by all instances and never reset, so the exact count above holds only while no
        /// other test lets a Ticking object run.
        /// </summary>
        public static int Count;
        protected override void Update() => Count++;
    }
}
