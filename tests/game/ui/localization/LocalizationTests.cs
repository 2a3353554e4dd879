/*
 * Runs the localization manager on texts held in memory and looks at what labels, time formats and
 * mirrored layouts make of them. The fixture itself is a provider: its Load answers from a
 * dictionary, so a test that needs other texts changes that before it calls Start. Start fills the
 * container and sets the manager up, after which tests switch languages with Set and register
 * further providers. Language, time literals and system services are reached through static
 * members, which Dispose partly puts back.
 */
using Core.Common;
using Core.Events;
using Core.Localization;
using Core.Setup;
using Core.UI.Components;
using Core.UI.Components.RTL;
using Engine.Assets;
using Engine.Flows;
using Engine.Injection;
using Engine.Platform;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using static Shared.TaskUtils.TaskExtensions;

public sealed class LocalizationTests : GameFixture, ILocalizationProvider
{
    private readonly Container _container = new();
    private readonly Dictionary<Locale, string> _texts = new()
    {
        [Locale.EN] = "hello = Hello\ntime.minute = {0} min",
        [Locale.DE] = "hello = Hallo",
        [Locale.AR] = "hello = مرحبا",
    };

    private readonly ScriptedServices _system = new();

    public LocalizationTests() => SystemServices.Current = _system;

    /// <summary>
    /// Resolved from the container at each use, so Start must have installed the localization
    /// first.
    /// </summary>
    private LocalizationManager Manager => _container.Get<LocalizationManager>();

    public override void Dispose()
    {
        _container.Dispose();
        // The literals are static and a language can overwrite them, as the English time.minute
        // does here. Without this, the pattern "{0} min" would outlive the test.
        Time.SetLiteral(TimeInterval.Day, "{0} d");
        Time.SetLiteral(TimeInterval.Hour, "{0} h");
        Time.SetLiteral(TimeInterval.Minute, "{0} m");
        Time.SetLiteral(TimeInterval.Second, "{0} s");
        SystemServices.Current = new ScriptedServices();
        base.Dispose();
    }

    /// <summary>
    /// A language without an entry, such as FR, gives null rather than an empty text.
    /// </summary>
    Flow<string?> ILocalizationProvider.Load(Locale locale) => Flow.FromResult(_texts.GetValueOrDefault(locale));

    /// <summary>
    /// Every row passes the parameter Ann. Parameters written into the key after a colon, parted by
    /// semicolons, take its place: "greeting:Tom;Tim" fills {0} and {1}. The first of two equal
    /// keys wins, only the first equals sign splits a line, and a key that is missing or has an
    /// empty text comes back as it is. With too few parameters the text stays unfilled.
    /// </summary>
    [Theory]
    [InlineData("greeting=Hi\ngreeting=Ho", "greeting", "Hi")]
    [InlineData("#greeting=Hi", "greeting", "greeting")]
    [InlineData(" greeting  =  1 + 1 = 2 \r\n", "greeting", "1 + 1 = 2")]
    [InlineData("greeting=", "greeting", "greeting")]
    [InlineData(@"greeting=Hi,\n{0}", "greeting", "Hi,\nAnn")]
    [InlineData("greeting={0} and {1}", "greeting:Tom;Tim", "Tom and Tim")]
    [InlineData("greeting=Hi", "farewell:Tom", "farewell:Tom")]
    [InlineData("greeting=a&zwsp;b&wj;c", "greeting", "a\u200Bb\u2060c")]
    [InlineData("greeting={0:F2} {{x}}", "greeting", "Ann {x}")]
    [InlineData("greeting={0} meets {1}", "greeting", "{0} meets {1}")]
    [InlineData("greeting=Hi", "", "")]
    public void A_text_is_found_by_its_key_and_filled_with_parameters(string file, string key, string expected)
    {
        ExpectError("wants other parameters");
        // Has to come before Start, where the setup loads the texts.
        _texts[Locale.EN] = file;
        Start();

        Assert.Equal(expected, Manager.Localize(key, ["Ann"]));
    }

    [Fact]
    public void A_parameter_can_be_a_text_to_localize_itself()
    {
        _texts[Locale.EN] = "hello=Hello, {0}!\nsir=Sir {0}\nquest.tom=Tom";
        Start();

        // The inner text is filled first: "Sir {0}" with Tom gives "Sir Tom", which then goes into
        // "Hello, {0}!". In the next line a plain string is looked up too, since it happens to be
        // a key.
        Assert.Equal("Hello, Sir Tom!", Manager.Localize("hello", [new LocalizationText("sir", "Tom")]));
        Assert.Equal("Hello, Tom!", Manager.Localize("hello", ["quest.tom"]));
    }

    /// <summary>
    /// A region is dropped, so pt-BR gives PT, and a language that isn't supported gives EN. A
    /// stored choice counts only if it names a locale. The row with 17 matters because
    /// Enum.TryParse accepts numbers, so parsing alone would let it through.
    /// </summary>
    [Theory]
    [InlineData(null, "pt-BR", Locale.PT)]
    [InlineData(null, "pl", Locale.EN)]
    [InlineData("DE", "fr", Locale.DE)]
    [InlineData("Klingon", "fr", Locale.FR)]
    [InlineData("17", "fr", Locale.FR)]
    public void The_player_s_choice_goes_before_the_system_s_language(string? chosen, string system, Locale expected)
    {
        _system.SystemLanguage = system;
        if (chosen is not null)
        {
            Engine.Files.Preferences.Current.Set("System.Language.Default", chosen);
        }

        Assert.Equal(expected, Language.Get());
    }

    [Fact]
    public void Another_language_shows_at_once_everywhere_and_is_remembered()
    {
        Start();
        var label = Ui.New("Greeting").Text("", 40, default);
        var module = label.Add<LocalizationModule>();
        module.UpdateKey("hello");
        _container.InjectTree(label);
        // 300 seconds are 5 minutes, put into the English pattern "{0} min".
        Assert.Equal(("Hello", "5 min"), (label.Get<Label>().Text, Time.SingleFormat(300)));

        Manager.Set(Locale.AR);
        Assert.Equal(("مرحبا", true), (label.Get<Label>().Text, Fonts.ReadsRightToLeft));
        Assert.Equal(Locale.AR, Language.Get());

        // A destroyed label must not follow the language any more, so it still has the Arabic text
        // after the change to German.
        label.Element.Destroy();
        Frames(1);
        Manager.Set(Locale.DE);
        Assert.Equal("مرحبا", label.Get<Label>().Text);
    }

    [Fact]
    public void Texts_of_a_place_join_the_others_without_replacing_them()
    {
        Start();
        var place = new Place("The pier");

        Manager.Register(place).SafeForget();
        // The place brings a hello of its own, "Ahoy", but the text that was there before stays.
        Assert.Equal(("Hello", "The pier"), (Manager.Localize("hello"), Manager.Localize("pier")));

        Manager.Unregister(place);
        // Unregistering alone takes no text away. The next change of language loads the texts anew
        // without the place, and then the key itself is shown.
        Assert.Equal("The pier", Manager.Localize("pier"));
        Manager.Set(Locale.DE);
        Assert.Equal("pier", Manager.Localize("pier"));
    }

    [Fact]
    public void Each_place_shows_its_own_text_when_another_one_has_the_same_key()
    {
        Start();
        var (reef, marsh) = (new Place("The pier"), new Place("Planks"));
        Manager.Register(reef).SafeForget();
        Manager.Register(marsh).SafeForget();
        // Between places the last one registered wins, unlike between a place and the common
        // texts.
        Assert.Equal("Planks", Manager.Localize("pier"));

        // Registering a place again puts its text in front once more, and the reload for German
        // keeps that order.
        Manager.Register(reef).SafeForget();
        Assert.Equal("The pier", Manager.Localize("pier"));
        Manager.Set(Locale.DE);
        Assert.Equal("The pier", Manager.Localize("pier"));

        Manager.Unregister(reef);
        Manager.Register(marsh).SafeForget();
        Assert.Equal("Planks", Manager.Localize("pier"));
    }

    [Fact]
    public void Arabic_mirrors_arrows()
    {
        Start();
        var arrow = Ui.New("Arrow").Scale(0.8f);
        arrow.Add<RTLTransform>();
        _container.InjectTree(arrow);

        Manager.Set(Locale.AR);
        Assert.Equal(-0.8f, arrow.Element.Transform.LocalScale.X);
        // Two languages in a row that read from left to right: the scale must come back to 0.8
        // once and not be turned again by the second.
        Manager.Set(Locale.DE);
        Manager.Set(Locale.EN);
        Assert.Equal(0.8f, arrow.Element.Transform.LocalScale.X);
    }

    [Fact]
    public void What_a_list_makes_turns_round_with_the_row_that_it_fills()
    {
        Start();
        // Arabic is set before the list makes anything, so its elements have to be turned when
        // they appear, not by a change of language.
        Manager.Set(Locale.AR);
        var row = Ui.New("Row").Size(1000, 100).Row();
        var list = row.Element.Add(new ListView { Element = Ware.Address });
        _container.InjectTree(row);

        list.Spawn<string, Ware>(["first", "second"]).SafeForget();
        // Positions in the row are only right after a layout pass, so it is forced before they are
        // compared.
        Layouts.ForceRebuild(row);

        var (first, second) = (list.Instances[0].SceneObject, list.Instances[1].SceneObject);
        Assert.True(first.Rect.AnchoredPosition.X > second.Rect.AnchoredPosition.X);
        // The icon was built with its anchor at 0, and mirrored that is 1 - 0 = 1.
        Assert.Equal(1, first.Transform.Find("Icon")!.SceneObject.Rect.AnchorMin.X);
    }

    [Fact]
    public void Arabic_mirrors_a_page_but_not_its_numbers()
    {
        Start();
        var page = Ui.New("Page").Size(1000, 400);
        var name = page.Child("Name").Fill(left: 100, right: 300).Text("", 40, default).AlignText(TextAlign.Left);
        var close = page.Child("Close").Anchor(1, 1).At(-20, -30).Size(60, 60);
        var count = page.Child("Count").Size(200, 40);
        count.Add<LeftToRight>();
        var amount = count.Child("Amount").Fill(right: 120);
        page.Add<RTLPage>();
        _container.InjectTree(page);
        var before = Look();

        Manager.Set(Locale.AR);
        // The margins of the name change sides, so the left one goes from 100 to 300. The close
        // button is 20 from the right edge of a page 1000 wide, at 500 - 20 = 480 from the middle,
        // and lands at -480. The amount lies under LeftToRight and keeps its left margin of 0,
        // where mirroring would give 120.
        Assert.Equal((300, TextAlign.Right, -480, 0), Look());
        Manager.Set(Locale.DE);
        Assert.Equal(before, Look());

        (float, TextAlign, float, float) Look() => (
            name.Element.Rect.OffsetMin.X,
            name.Get<Label>().Align,
            close.Element.Transform.LocalPosition.X,
            amount.Element.Rect.OffsetMin.X);
    }

    /// <summary>
    /// The fixture joins as a provider before Setup, which would find no texts otherwise. Load
    /// answers with a finished flow, so tests can look at the texts right after this call.
    /// </summary>
    private void Start()
    {
        _container.Install<EventsInstaller>();
        _container.Install<SetupInstaller>();
        _container.Install<LocalizationInstaller>();
        _container.AddInstance(this, As.Interfaces);
        _container.Start();
        Manager.Setup().SafeForget();
    }

    /// <summary>
    /// What the list makes for each string, found by its address. The icon is anchored at the left
    /// edge, so that mirroring can be seen in its anchor.
    /// </summary>
    [Template(Address)]
    public sealed class Ware : ListViewComponent<string>
    {
        public const string Address = "Assets/Test/Ware";

        public static SceneObject Build()
        {
            var ware = Ui.New("Ware").Size(100, 100);
            ware.Child("Icon").Anchor(0, 0.5f).Size(50, 50);
            ware.Add<Ware>();
            return ware;
        }

        public override Flow Initialize() => Flow.Completed;
    }

    /// <summary>
    /// Gives the same two texts for any language. Its hello is also a key of the fixture, its pier
    /// is not.
    /// </summary>
    private sealed class Place(string pier) : ILocalizationProvider
    {
        public Flow<string?> Load(Locale locale) => Flow.FromResult<string?>($"hello=Ahoy\npier={pier}");
    }
}
