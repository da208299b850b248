using Yearlight.Platform;
using Yearlight.Player.Account.Requests;

namespace Yearlight.Player;

public sealed class RequestTests
{
    private const string Written =
        "AAECAwQFBgcICQoLDA0ODxfvfu011qYS8JIBQ2EOFFrOpR8R3owkSBzBZrHNltBxUypN2JL2eaRoblKS44++UoC32eIv8kwk9tWg7eQbRqY=";

    [Fact]
    public void Encrypted_texts_are_those_the_service_reads()
    {
        Assert.Equal("""{"account":"Ann","password":"p1","clientCode":"c-1"}""", AesEncryptHelper.Decrypt(Written));
        string first = AesEncryptHelper.Encrypt("岁灯，岁灯"), second = AesEncryptHelper.Encrypt("岁灯，岁灯");
        Assert.NotEqual(first, second);
        Assert.Equal("岁灯，岁灯", AesEncryptHelper.Decrypt(first));
        Assert.Equal((44, 64), (AesEncryptHelper.Encrypt("").Length, AesEncryptHelper.Encrypt("sixteen letters!").Length));
        Assert.Equal("岁灯", AesEncryptHelper.DecryptSave(AesEncryptHelper.EncryptSave("岁灯")));
    }

    [Theory]
    [InlineData("""{"success":false,"code":1001,"message":"x"}""", false, 1001, "x")]
    [InlineData("null", false, -1, null)]
    [InlineData("""{"success":true,"code":5,"result":"yes"}""", true, 0, null)]
    public void An_envelope_gives_its_result_or_its_refusal(string text, bool success, int code, string? message)
    {
        RequestAnswer<string> answer = RequestUtil.ParseResponse<string>(text);
        Assert.Equal((success, code, message), (answer.success, answer.code, answer.message));
        Assert.Equal(-1, RequestUtil.ParseResponse<string>("<html>").code);
    }

    [Theory]
    [InlineData(0, "Request Timeout", "请求超时，请稍后重试")]
    [InlineData(0, "connection refused", "网络连接失败，请检查网络设置")]
    [InlineData(0, "", "网络不可用，请检查网络连接")]
    [InlineData(500, "", "请求失败 (错误码: 500)")]
    [InlineData(-1, "", "未知异常 (-1)")]
    [InlineData(1002, "密码错误", "密码错误")]
    [InlineData(500, "Unhandled failure while the profile was being read\n\tat UserService:12", "Unhandled failure while the profile was being…")]
    public void The_player_is_told_in_his_words(int code, string message, string told) =>
        Assert.Equal(told, FriendlyMessages.GetFriendlyMessage(code, message));

    [Fact]
    public async Task Transport_failures_end_in_one_answer_and_secrets_stay_out_of_the_log()
    {
        List<string> log = [];
        void Write(LogLevel level, string text)
        {
            lock (log) log.Add(text);
        }
        Log.Written += Write;
        try
        {
            using var service = new GameService();
            RequestUtil util = new(service.Address), hasty = new(service.Address) { TimeoutSeconds = 1 };
            Dictionary<string, string> key = new() { ["Authorization"] = "key-of-ann" };
            Assert.Equal(401, (await util.HttpPost<string>("/logout", new object())).code);
            Assert.True((await util.HttpPost<LoginRespDto>("/login", new { account = "Ann", password = "p-1" }, needEncrypt: true)).success);
            Assert.Equal("灯塔", (await util.HttpGet<List<ServerInfoDto>>("/api/server/list?olVersion=V1.10", key)).result![0].serverName);
            service.Gate = new TaskCompletionSource().Task;
            Assert.Equal((0, "Request timeout"), Failure(await hasty.HttpGet<string>("/slow", key)));
            service.Dispose();
            Assert.Equal((0, "connection refused"), Failure(await util.HttpGet<string>("/gone", key)));
            Assert.False(util.isRequesting || hasty.isRequesting);
        }
        finally
        {
            Log.Written -= Write;
        }
        Assert.Contains(log, line => line.Contains("灯塔") || line.Contains("\\u706F"));
        Assert.DoesNotContain(log, line => line.Contains("key-of-ann") || line.Contains("p1\""));
    }

    /// <summary>A hotspot answers in the service's place, in any letters and at any length.</summary>
    [Theory]
    [InlineData("text/html; charset=gbk", 1)]
    [InlineData("application/json; charset=no-such-letters", 1)]
    [InlineData("text/html", 20_000_000)]
    public async Task What_is_no_answer_of_the_service_is_one_failure(string type, int length)
    {
        using var service = new GameService();
        service.Pages["/user/selfInfo"] = (type, new string('<', length));
        RequestUtil util = new(service.Address);
        Assert.False((await util.HttpPost<UserInfoDto>("/user/selfInfo", new object())).success);
        Assert.False(util.isRequesting);
    }

    [Theory]
    [InlineData("https://yearlight.example/more", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("xterm", false)]
    public void Only_web_pages_are_opened(string address, bool opened) => Assert.Equal(opened, WebUtil.IsPage(address));

    private static (int, string?) Failure<T>(RequestAnswer<T> answer) => (answer.code, answer.message);
}
