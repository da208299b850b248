using Yearlight.Ui.Account.Names;

namespace Yearlight.Player;

public sealed class NameTests
{
    [Fact]
    public void Thought_up_names_hold_words_and_a_number_without_leading_zeros()
    {
        for (int i = 0; i < 500; i++)
        {
            string account = AccountUtil.GenerateAccount(), name = NicknameUtil.GenerateNickname();
            Assert.Matches("^([A-Za-z]+_?[A-Za-z]*[1-9][0-9]{0,3}|[1-9][0-9]{0,3}_?[A-Za-z]+|[A-Za-z]+[1-9][0-9]{0,3}_?[A-Za-z]+)$", account);
            Assert.InRange(account.Length, 7, 29);
            Assert.Matches(@"^\p{IsCJKUnifiedIdeographs}{4,6}(0|[1-9][0-9]{0,2})$", name);
        }
        Assert.Matches("^[A-Za-z0-9!@#$%&*]{10}$", AccountUtil.GeneratePassword());
    }
}
