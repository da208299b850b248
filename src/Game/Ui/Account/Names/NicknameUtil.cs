using Yearlight.Player.Account;

namespace Yearlight.Ui.Account.Names;

/// <summary>Thinks up names for players, such as 寒星潮狐42.</summary>
public static class NicknameUtil
{
    /// <summary>Colours and lights, creatures, and callings. Each word joins one sign of the first row and one of the second.</summary>
    private static readonly string[]
        NicknamePrefix = Join("赤橙金青蓝紫玄白银墨碧苍朱翠寒炎暗明幻灵古远孤流晨", "焰光影霜雪云雨风雷星月潮沙石叶羽灯歌梦痕"),
        NicknameMid = Join("山海云雪沙夜火雷风石林潮雾金银铁玉灵天野江岩星月焰", "虎狼鹰狐鹤鲸蛇龟鹿豹熊鸦雀龙凤鲤蝶獾猫马"),
        NicknameSuffix = Join("剑刀枪弓拳灯船潮风夜山海酒棋琴书药铁火星", "客侠师王仙童匠使者士将僧徒主圣翁郎姬卫手");

    public static string GenerateNickname()
    {
        string first = Pick(NicknamePrefix), middle = Pick(NicknameMid), last = Pick(NicknameSuffix);
        string body = ListUtils.Random.Next(3) switch
        {
            0 => first + middle + last,
            1 => first + last,
            _ => middle + last,
        };
        string name = $"{body}{ListUtils.Random.Next(1000)}";
        return name.Length > OLGameService.LongestNickname ? name[..OLGameService.LongestNickname] : name;
    }

    private static string[] Join(string first, string second) => [.. first.SelectMany(_ => second, static (one, other) => $"{one}{other}")];

    private static string Pick(string[] words) => words[ListUtils.Random.Next(words.Length)];
}
