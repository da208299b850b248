namespace Yearlight.Ui.Account.Names;

/// <summary>The words of account names: how somebody is, and what.</summary>
internal static class AccountWords
{
    public static readonly string[] AccountPrefix = Words("""
        amber ancient arctic autumn azure barren blazing bold brave brazen bright brisk bronze burning calm carefree cedar cheerful chilly
        clever cloudy cobalt copper coral cosmic crimson crisp crystal curious daring dark dawn deep distant drifting dusky dusty eager
        early earthen electric elder emerald endless ember eternal faithful fallen fearless fiery fierce first flaming fleet flying foggy
        forest forgotten fragrant free frosty frozen gentle giant gilded glassy gleaming gliding glowing golden graceful grand granite
        grassy gray great green grim hardy hazel hearty heavy hidden high hollow honest howling humble hungry icy idle indigo iron ivory
        jade jagged jolly jovial keen kind laughing lavender leaping light lively lone lonely lost loud loyal lucid lucky lunar magic marble
        maroon mellow merry mighty misty modest molten mossy mute mystic nameless narrow native neat nimble noble northern numb oaken ocean
        old olive onyx opal open orange pale patient pearl plain playful plucky polar polished pure purple quick quiet radiant rainy rapid
        rare raven ready red restless rising roaming rocky rosy rough round royal ruby rugged runic running rusty sacred salty sandy
        sapphire savage scarlet secret serene shady sharp shining shy silent silken silver simple sleepy slender slim small smoky smooth
        snowy soaring sober soft solar solemn solid sonic southern sparkling spry stable starry steady steel stern still stony stormy stout
        strong sturdy subtle sunny sunken swift tall tame tawny tender thorny thunder tidal timid tiny tireless topaz tranquil true twilight
        umber vast velvet verdant violet vivid wakeful wandering warm watchful western white wild windy winter wise witty wooden young
        zealous zesty
        """);

    public static readonly string[] AccountSuffix = Words("""
        albatross anchor antler archer armor arrow axe badger banner bard baron bear beacon bee beetle bison blade blaze bloom boar bolt bow
        breeze buck buffalo bull captain caravel cat cavalier champion chariot cheetah chief cloud cobra comet condor corsair cougar courier
        crab crane crow crown crusher cub cutter cyclone dagger dancer deer dolphin dragon drake drifter drummer duelist duke eagle eel elk
        ember envoy falcon fang fencer ferry fighter finch fire flame flash flood flint forge fox frog gale gazelle ghost giant glider goat
        goose griffin guard guardian hammer hare harp hawk healer heart helm herald hermit hero heron hornet horse hound hunter hurricane
        ibex jackal jaguar javelin jester judge keeper kestrel king kite knight koala lamp lance lantern lark leopard lion lizard lynx mace
        magpie mantis mariner marlin marshal marten mason master meteor miner monk moon moose moth mountain nomad oracle orca osprey otter
        owl panda panther paladin parrot pilgrim pilot pirate phoenix pony prince puma python quartz queen quill rabbit raider ram ranger
        rapier raven reef rider rook sabre sage sailor salmon scout seal shadow shark shield singer smith sparrow spear sphinx squire stag
        staff star stork storm swan sword tempest tide tiger titan tracker turtle viper voyager walrus wanderer warden warrior wave whale
        wind wizard wolf wren
        """);

    private static string[] Words(string text) => text.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
}
